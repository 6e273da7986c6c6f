/*
 * Shows the dish survey as a full page, one dish at a time, with a footer to move back and
 * forward. Position, answers and saving all live in useItemSurvey; the page passes its route
 * params in and draws what comes out. Help can be reached from the header and, after a thumbs
 * down, from a band above the footer.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { Pressable, StyleSheet, View } from 'react-native';
import { Screen, SupportIcon, Text } from '@/component';
import { KeyboardAwareScrollView } from '@/component/Keyboard/KeyboardAwareScrollView';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { sectionStyles } from '../../../common/styles';
import { getHelpAfterRating } from '../../navigation';
import { useItemSurvey } from '../useItemSurvey';
import { ItemSurvey } from './ItemSurvey';

/**
 * Disabled both blocks the press and greys the text. The hit slop widens the touch area beyond the
 * short word.
 */
const Step = ({ text, disabled, onPress }: { text: string; disabled: boolean; onPress: () => void }) => (
  <Pressable role="button" disabled={disabled} hitSlop={CommonStyles.hitSlop20} onPress={onPress}>
    <Text style={[styles.step, disabled && styles.disabled]}>{text}</Text>
  </Pressable>
);

/**
 * ItemSurvey is keyed by the dish, so moving to another dish mounts it afresh instead of carrying
 * over input state. Taps that a control handles work while the keyboard is open. The band needs
 * the exact text "false"; an unanswered thumb is undefined and doesn't show it.
 */
export function YKOrderSurveyItems({
  route: { params },
}: StackScreenProps<RouteParams, 'YKOrderSurveyItems'>) {
  // The active dish is undefined when the survey has none, in which case the scroll area stays
  // empty.
  const { activeItem, activeItemSurvey, ...survey } = useItemSurvey(params);
  // Help concerns the whole order, so the ids come from the survey and not from the active dish.
  const getHelp = () => getHelpAfterRating(params.data.order_id, params.data.order_number);

  return (
    <Screen
      headerType="LIGHT"
      titleConfig={{ title: 'RATE THIS DISH' }}
      leftIconConfig={{ iconType: 'close' }}
      rightIconConfig={{
        rightIcon: (
          <Pressable role="button" aria-label="Support" hitSlop={CommonStyles.hitSlop12} onPress={getHelp}>
            <SupportIcon />
          </Pressable>
        ),
      }}
    >
      <KeyboardAwareScrollView
        bounces={false}
        extraScrollHeight={scale(130)}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={sectionStyles.fill}
        contentContainerStyle={styles.content}
      >
        {activeItem && (
          <ItemSurvey
            key={activeItem.item_id}
            data={activeItem}
            activeItemSurvey={activeItemSurvey}
            onChange={survey.onChange}
          />
        )}
      </KeyboardAwareScrollView>
      {activeItemSurvey?.ORDER_ITEM_POSITIVE_OR_NEGATIVE_RATING === 'false' && (
        <Pressable role="link" style={styles.band} onPress={getHelp}>
          <Text style={FontStyle.ParagraphXSmall}>
            Have an issue? Report it <Text style={styles.here}>here</Text> instead
          </Text>
        </Pressable>
      )}
      <View style={[sectionStyles.footer, styles.footer]}>
        <Step text="Back" disabled={survey.activeIndex === 0} onPress={survey.goBack} />
        <Step text={survey.rightText} disabled={survey.rightTextDisabled} onPress={guarded(survey.goNext)} />
      </View>
    </Screen>
  );
}

/**
 * The bottom padding of 100 exceeds the footer's height of 80. The step style comes before the
 * disabled one, whose colour must win.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: scale(100) },
  band: { alignItems: 'center', paddingVertical: scale(12), backgroundColor: Color.Surface.Alert },
  here: { ...FontStyle.ParagraphXSmallMed, textDecorationLine: 'underline' },
  footer: {
    height: scale(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scale(24),
  },
  step: { ...FontStyle.ParagraphMediumMed, color: Color.Text.Interactive },
  disabled: { color: Color.Text.Disabled },
});
