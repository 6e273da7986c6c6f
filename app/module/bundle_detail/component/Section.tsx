import type { ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { sectionStyles } from '@/component/ItemPage';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { SECTION_GAP, type SectionState } from './useSection';

interface SectionProps {
  section: SectionState;
  name: string;
  /** Stands between the name and the arrow. */
  hint?: ReactNode;
  /** Takes the place of the hint and the arrow, and is then the only way to open the section. */
  editLink?: ReactNode;
  /** Stands under the name while the section is closed. */
  summary: ReactNode;
  headerTestID?: string;
  children: ReactNode;
}

const between = <Output extends number[] | string[]>(value: Animated.Value, outputRange: Output) =>
  value.interpolate({ inputRange: [0, 1], outputRange });

const { brightWhite, warmWhite40rgb } = CommonStyles.color;

/** The frame of a choice: a header that unfolds the rows of its dishes. */
export function Section({
  section,
  name,
  hint,
  editLink,
  summary,
  headerTestID = '',
  children,
}: SectionProps) {
  const { isOpen, progress } = section;
  const header = (
    <>
      <View style={sectionStyles.row} onLayout={section.onTitleLayout}>
        <Text {...testID(`${name}_on_bundle_detail_page`)} style={[sectionStyles.title, styles.name]}>
          {name}
        </Text>
        {editLink || (
          <>
            {hint}
            <Animated.Image
              source={Resources.icons.arrow.default}
              style={[styles.arrow, { transform: [{ rotate: between(progress, ['0deg', '-180deg']) }] }]}
            />
          </>
        )}
      </View>
      <View aria-hidden={isOpen} style={isOpen && styles.measuredOnly} onLayout={section.onSummaryLayout}>
        {summary}
      </View>
      <Animated.View style={{ height: between(progress, [SECTION_GAP, 0]) }} />
    </>
  );
  return (
    <Animated.View
      style={[
        sectionStyles.bottomRule,
        { backgroundColor: between(section.tint, [brightWhite, warmWhite40rgb]) },
      ]}
    >
      {editLink ? (
        <View style={styles.header}>{header}</View>
      ) : (
        <Pressable
          {...testID(headerTestID)}
          role="button"
          aria-expanded={isOpen}
          hitSlop={{ bottom: SECTION_GAP }}
          style={styles.header}
          onPress={guarded(section.toggle)}
        >
          {header}
        </Pressable>
      )}
      <Animated.View
        aria-hidden={!isOpen}
        style={[
          styles.body,
          { opacity: section.rowsOpacity, height: between(progress, [0, section.valueHeight + SECTION_GAP]) },
        ]}
      >
        <View style={styles.rows} onLayout={section.onRowsLayout}>
          {children}
        </View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { paddingTop: SECTION_GAP, paddingHorizontal: CommonStyles.padding },
  // The page has to know how high the section will be once it has closed.
  measuredOnly: {
    position: 'absolute',
    left: CommonStyles.padding,
    right: CommonStyles.padding,
    opacity: 0,
    pointerEvents: 'none',
  },
  name: { flexShrink: 1 },
  arrow: { width: scale(16), height: scale(10) },
  body: { overflow: 'hidden' },
  rows: { position: 'absolute', top: SECTION_GAP / 2, left: 0, right: 0 },
});
