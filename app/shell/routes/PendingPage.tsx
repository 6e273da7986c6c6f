/*
 * Shows the name of the current route and its params as plain text. It reads both from the
 * navigation context instead of props, so the same component can serve any route.
 */
import { useRoute } from '@react-navigation/native';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';

/**
 * Objects and functions can't be rendered as text, so only their type is shown: 5 becomes "5",
 * while an address object becomes "(object)", and so does null.
 */
const shortForm = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean'
    ? String(value)
    : `(${typeof value})`;

/** Stands in for a page that isn't built yet, so that links and taps can be followed. */
export function PendingPage() {
  const { name, params } = useRoute();
  // A route opened without params has none at all, hence the empty object. The back link needs a
  // previous route to return to.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text style={styles.title}>{name}</Text>
      {Object.entries(params ?? {}).map(([key, value]) => (
        <Text key={key} style={styles.param}>
          {key}: {shortForm(value)}
        </Text>
      ))}
      {Navigation.prevRoute && (
        <Pressable onPress={Navigation.goBack}>
          <Text style={styles.back}>Back</Text>
        </Pressable>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: CommonStyles.color.warmWhite40rgb },
  content: { padding: CommonStyles.padding, paddingTop: 2 * CommonStyles.padding, gap: 12 },
  title: CommonStyles.heading3,
  param: CommonStyles.body2,
  back: { ...CommonStyles.heading5, color: CommonStyles.color.forestGreen },
});
