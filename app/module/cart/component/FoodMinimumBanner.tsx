import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ActionSheetV2, testID, Text } from '@/component';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { AlcoholConfigurationRecord } from '../shopCart/type';

interface FoodMinimumModalProps {
  singleFoodItemMin: number | null;
  foodSubtotalMin: number | null;
  onDismiss?: () => void;
}

interface FoodMinimumBannerProps {
  alcoholConfiguration: Maybe<AlcoholConfigurationRecord>;
  style?: StyleProp<ViewStyle>;
}

const Rule = ({ text }: { text: string }) => (
  <View style={styles.rule}>
    <Text style={FontStyle.ParagraphSmall}>•</Text>
    <Text style={[FontStyle.ParagraphSmall, styles.grow]}>{text}</Text>
  </View>
);

const FoodMinimumModal = ({ singleFoodItemMin, foodSubtotalMin, onDismiss }: FoodMinimumModalProps) => (
  <ActionSheetV2 title="FOOD MINIMUM" onDismiss={onDismiss}>
    <Text style={styles.introduction}>
      In New York, delivery and pickup orders with alcohol must include a substantial food component. At
      Tolvik, that means
    </Text>
    {singleFoodItemMin !== null && (
      <Rule text={`A starter or entrée that is $${singleFoodItemMin} or more`} />
    )}
    {singleFoodItemMin !== null && foodSubtotalMin !== null && <Text style={styles.or}>OR</Text>}
    {foodSubtotalMin !== null && (
      <Rule text={`Several food items that add up to $${foodSubtotalMin} or more`} />
    )}
  </ActionSheetV2>
);

/** Says why an order with alcohol can't be placed yet. */
export function FoodMinimumBanner({ alcoholConfiguration, style }: FoodMinimumBannerProps) {
  const showRules = () =>
    Navigation.modal(FoodMinimumModal, {
      singleFoodItemMin: alcoholConfiguration?.single_food_item_min || null,
      foodSubtotalMin: alcoholConfiguration?.food_subtotal_min || null,
    });
  return (
    <View {...testID('alcohol_tip_on_shop_cart_page')} style={[styles.banner, style]}>
      <Image source={Resources.alcohol.tip} style={styles.icon} />
      <Text style={[FontStyle.ParagraphXSmall, styles.grow]}>
        Add more dishes to checkout. Orders with alcohol require a{' '}
        <Text role="link" style={FontStyle.InteractiveXSmallInline} onPress={guarded(showRules)}>
          food minimum
        </Text>
        .
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingVertical: scale(12),
    paddingHorizontal: CommonStyles.padding24,
    backgroundColor: Color.Surface.Critical,
  },
  icon: { width: scale(24), height: scale(24) },
  grow: { flex: 1 },
  introduction: { ...FontStyle.ParagraphSmall, marginBottom: scale(16) },
  rule: { flexDirection: 'row', gap: scale(8) },
  or: { ...FontStyle.ParagraphSmallMed, marginVertical: scale(8) },
});
