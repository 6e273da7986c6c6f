/*
 * Offers the weeks of a menu in a sheet and reports the chosen one by its id. The sheet keeps no
 * selection of its own: the active week comes in as a prop and is only marked. A choice and the
 * close button both end in onDismiss, but only a choice calls onChoose first.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded, PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

interface WeekSheetProps {
  /**
   * The ids serve as React keys and are compared with activeCycleId, so they have to be unique.
   * The note is rendered under the label as it is.
   */
  weeks: readonly { id: string; label: string; note?: ReactNode }[];
  /**
   * With null, or an id that isn't in the list, no week is marked.
   */
  activeCycleId: string | null;
  onChoose: (cycleId: string) => void;
  /**
   * The sheet can't close itself: without this callback it stays up after a choice.
   */
  onDismiss?: () => void;
}

/** The look of a week or a day that can be chosen. */
export const choiceStyles = StyleSheet.create({
  list: { alignItems: 'center', gap: scale(16) },
  choice: {
    width: scale(315),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: scale(2),
    borderColor: Color.Border.InteractiveDefault,
  },
  selected: { borderColor: Color.Border.InteractiveSelected, backgroundColor: Color.Surface.Selected },
});

export function WeekSheet({ weeks, activeCycleId, onChoose, onDismiss }: WeekSheetProps) {
  // Both calls run in one guarded press, so a double tap doesn't choose or dismiss twice. Choosing
  // the week that is already active is reported like any other choice.
  const choose = (cycleId: string) =>
    PreventDoublePress.onPress(() => {
      onChoose(cycleId);
      onDismiss?.();
    });
  return (
    <View {...testID('UNKNOWN HOPUP')} style={[sheetStyles.sheet, styles.sheet]}>
      <Text role="heading" style={styles.title}>
        VIEW MENU
      </Text>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={choiceStyles.list}
      >
        {weeks.map(({ id, label, note }) => (
          <Pressable
            key={id}
            role="button"
            aria-selected={id === activeCycleId}
            style={[choiceStyles.choice, styles.week, id === activeCycleId && choiceStyles.selected]}
            onPress={() => choose(id)}
          >
            <Text style={FontStyle.ParagraphSmallMed}>{label}</Text>
            {note}
          </Pressable>
        ))}
      </ScrollView>
      <CloseButton
        innerTestID="close_button_on_"
        hitSlop={CommonStyles.hitSlop12}
        style={[sheetStyles.close, styles.close]}
        onPress={guarded(() => onDismiss?.())}
      />
    </View>
  );
}

/**
 * The top padding leaves room for the close button, which lies over the sheet. A week has a least
 * height and no fixed one, so it can grow with its note.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: CommonStyles.modalMaxHeight, paddingTop: scale(66), paddingBottom: scale(32) },
  close: { top: scale(22) },
  title: { ...FontStyle.EyebrowMediumAlt, marginBottom: scale(24), textAlign: 'center' },
  week: { minHeight: scale(55), paddingVertical: scale(10), gap: scale(2) },
});
