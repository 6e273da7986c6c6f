/*
 * Draws the purchasable plans as a radio group, one card per plan with its price and an optional
 * savings badge. The selection lives in the caller: a press reports the plan's id, and the card is
 * marked once that id returns as activePlan.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { membershipIntervalTypeView, type MembershipPriceRecord } from '../type';
import { membershipStyles as common } from './styles';

interface MembershipPlanProps {
  plans: readonly MembershipPriceRecord[];
  /**
   * When undefined or not among the plans, no card is marked.
   */
  activePlan: string | undefined;
  setActivePlan: (id: string) => void;
}

/**
 * The struck-through price appears only if it differs from the current one as displayed. With $99
 * and $79 both are shown; with $79 and $79 only one is. The formatted strings are compared, so
 * amounts that format alike count as equal.
 */
function Prices({ plan }: { plan: MembershipPriceRecord }) {
  const { formatted_original_price: original, formatted_discounted_price: price } = plan;
  return (
    <View style={styles.prices}>
      <View style={styles.price}>
        {!!plan.original_price && original !== price && <Text style={styles.original}>{original}</Text>}
        <Text style={FontStyle.ParagraphSmallMed}>
          {price}/{membershipIntervalTypeView[plan.interval]}
        </Text>
      </View>
      {!!plan.formatted_monthly_average_price && (
        <Text style={common.footnote}>{plan.formatted_monthly_average_price}/mo</Text>
      )}
    </View>
  );
}

export const MembershipPlan = ({ plans, activePlan, setActivePlan }: MembershipPlanProps) => (
  <View role="radiogroup" style={styles.plans}>
    {plans.map((plan) => (
      <Pressable
        key={plan.id}
        {...testID(`membership_plan_${plan.id}`)}
        role="radio"
        aria-checked={plan.id === activePlan}
        style={[common.row, styles.plan, plan.id === activePlan && styles.selected]}
        onPress={() => setActivePlan(plan.id)}
      >
        <Text style={[FontStyle.EyebrowMedium, common.grow]}>{plan.recurrence_interval}</Text>
        <Prices plan={plan} />
        {!!plan.formatted_discount && (
          <View style={styles.badge}>
            <Text style={FontStyle.EyebrowXSmallAlt}>SAVE {plan.formatted_discount}</Text>
          </View>
        )}
      </Pressable>
    ))}
  </View>
);

/**
 * The border is equally wide on every card and selection changes only its color, so choosing a
 * plan does not shift the layout. The badge sticks out 11 units above its card, which the gap of
 * 16 and the top margin of 24 leave room for.
 */
const styles = StyleSheet.create({
  plans: { gap: scale(16), marginTop: scale(24), paddingHorizontal: CommonStyles.padding },
  plan: {
    minHeight: scale(68),
    paddingVertical: scale(12),
    paddingHorizontal: scale(16),
    borderWidth: scale(2),
    borderRadius: scale(4),
    borderColor: Color.Border.InteractiveDisabled,
  },
  selected: { borderColor: Color.Border.InteractiveSelected },
  prices: { alignItems: 'flex-end' },
  price: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  original: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle, textDecorationLine: 'line-through' },
  badge: {
    position: 'absolute',
    top: scale(-11),
    right: scale(12),
    paddingVertical: scale(3),
    paddingHorizontal: scale(8),
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Membership,
  },
});
