/*
 * Lists the kit's sections under a row of tabs and shows either all of them or the one whose title
 * is chosen. The choice starts from the address and then lives in the state of `Kit`; pressing a
 * tab changes that state but not the address. Each section obtains its component on mounting,
 * inside its own error boundary, so one that throws while rendering shows its message and leaves
 * its neighbours standing.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ErrorBoundary } from '@/framework';
import { StyleUtil } from '@/shared/StyleUtil';
import { sections, type KitSection } from './sections';

const { Color, FontStyle, scale } = StyleUtil;

/**
 * Read once, when the module loads. Where there is no `location`, the parameters are empty and
 * `get` returns null, the same value that stands for everything.
 */
const titleInAddress = new URLSearchParams(globalThis.location?.search).get('section');

/** Every part of the design on one page; `?section=Palette` in the address opens one section alone. */
export const KitPage = () => (
  <GestureHandlerRootView>
    <SafeAreaProvider>
      <Kit />
    </SafeAreaProvider>
  </GestureHandlerRootView>
);

function Kit() {
  const [chosen, choose] = useState(titleInAddress);
  // Titles are compared exactly, case included. A title in the address that matches no section
  // leaves just the header and the tabs, with no tab selected.
  const shown = sections.filter(({ title }) => chosen === null || title === chosen);

  // `stickyHeaderIndices` counts direct children: 0 is the header and 1 the tabs. Anything
  // inserted before the tabs shifts that index. The tabs need their own background, or the
  // sections would show through while scrolling beneath them.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content} stickyHeaderIndices={[1]}>
      <View style={styles.header}>
        <Text style={[FontStyle.EyebrowXSmallAlt, styles.eyebrow]}>TOLVIK</Text>
        <Text style={FontStyle.HeadingXLarge}>The kit</Text>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tabs}>
        <Tab title="Everything" selected={chosen === null} onPress={() => choose(null)} />
        {sections.map(({ title }) => (
          <Tab key={title} title={title} selected={chosen === title} onPress={() => choose(title)} />
        ))}
      </ScrollView>
      {shown.map((section) => (
        <View key={section.title} style={styles.section}>
          <Text style={[FontStyle.HeadingXSmall, styles.title]}>{section.title}</Text>
          <ErrorBoundary render={({ message }) => <Text style={styles.error}>{message}</Text>}>
            <Section {...section} />
          </ErrorBoundary>
        </View>
      ))}
    </ScrollView>
  );
}

interface TabProps {
  title: string;
  selected: boolean;
  onPress: () => void;
}

const Tab = ({ title, selected, onPress }: TabProps) => (
  <Pressable testID={title} onPress={onPress} style={[styles.tab, selected && styles.selectedTab]}>
    <Text style={[FontStyle.ParagraphXSmallMed, selected && styles.selectedTabText]}>{title}</Text>
  </Pressable>
);

/**
 * `load` is passed uncalled, so React runs it as the initializer on mount and keeps the component
 * it returns. Calling it on every render could give a new component type each time, which would
 * remount the content and lose its state. An error thrown by `load` is raised in this component,
 * below the boundary, and is caught there too.
 */
function Section({ load }: KitSection) {
  const [Content] = useState(load);
  return <Content />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Background.Subdued },
  content: { paddingBottom: scale(48) },
  header: { paddingHorizontal: scale(24), paddingTop: scale(40), paddingBottom: scale(16) },
  eyebrow: { color: Color.Text.Highlight, marginBottom: scale(4) },
  tabs: { backgroundColor: Color.Background.Subdued, paddingVertical: scale(10), paddingLeft: scale(10) },
  tab: { paddingHorizontal: scale(14), paddingVertical: scale(7), borderRadius: scale(20) },
  selectedTab: { backgroundColor: Color.Interactive.Default },
  selectedTabText: { color: Color.Text.OnInteractive },
  section: { paddingHorizontal: scale(24), paddingTop: scale(24) },
  title: { marginBottom: scale(16) },
  error: { ...FontStyle.ParagraphXSmall, color: Color.Text.Warning },
});
