import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface KeptPagesProps {
  index: number;
  pages: readonly (() => ReactElement)[];
}

/** Shows one of several pages. Each is built when it is first shown, and then kept. */
export function KeptPages({ index, pages }: KeptPagesProps) {
  const [built, setBuilt] = useState([index]);
  if (!built.includes(index)) {
    setBuilt([...built, index]);
  }

  return (
    <View style={styles.frame}>
      {pages.map((renderPage, page) =>
        built.includes(page) ? (
          <View key={page} style={[styles.frame, page !== index && styles.hidden]}>
            {renderPage()}
          </View>
        ) : null,
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 }, hidden: { display: 'none' } });
