import { Image, Pressable, StyleSheet, View } from 'react-native';
import { CircleCount, DietIcons, PreviewImage, Text, YKStarFill } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { actionsOf, dispatch } from '@/framework';
import { MIDDLE_DOT } from '@/platform/view/middleDot';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKSSRDPActions } from '../../../common/actions';
import { RatingView } from '../../../common/component/RatingView';
import { cardStyles, DIET_ICON_GAP } from '../../../common/rowStyles';
import { YKIDPPageSource } from '../../../common/sources';
import type { YKPeriodItemRecord, YKPeriodRecord } from '../../../common/type';

interface PeriodItemProps {
  periodItem: YKPeriodItemRecord;
  week: YKPeriodRecord;
  /** The week can't be edited any more. */
  postCutOffTime: boolean;
}

const SEPARATOR = ` ${MIDDLE_DOT} `;

function openItem({ periodItem, week, postCutOffTime }: PeriodItemProps): void {
  const order = week.converted_order;
  const canRate = order?.show_item_rating && !periodItem.rating_completed;
  Navigation.switchV2({
    name: 'YKIDP',
    merge: false,
    params: {
      id: periodItem.product_id,
      cycle_id: week.cycle_id,
      pageSource: YKIDPPageSource.SS_RDP,
      isBrowser: postCutOffTime,
      ratingBannerData: canRate ? { itemId: periodItem.item_id, orderId: order.order_id } : undefined,
      periodItem,
      isSS: true,
      deliveryDate: null,
    },
  });
}

function rateItem({ periodItem, week }: PeriodItemProps, defaultRating: string): void {
  const orderId = week.converted_order?.order_id;
  if (!orderId) return;
  const survey = {
    orderId,
    orderItemId: periodItem.item_id,
    pageSource: 'YK Subscription' as const,
    defaultRating,
  };
  dispatch(actionsOf('ykOrderSurvey').getYKOrderSurveyItems(survey));
}

/** Rating, servings, diets and variant. The variant gets a line of its own under the diet icons. */
function Facts({ line, showItemRating }: { line: YKPeriodItemRecord; showItemRating: boolean }) {
  const { selected_serving_size: servings, customization_display_name: variant } = line;
  const rating = showItemRating && line.rating_completed && line.rating;
  const hasDiets = !!line.diet_codes?.length;
  const { doubleHeadedArrow, darkDoubleHeadedArrow } = Resources.svg.yk.shopCart;
  const text = [rating, servings && `${servings} Servings`].filter(Boolean).join(SEPARATOR);
  const inlineVariant = !!variant && !hasDiets && (
    <>
      {!!text && SEPARATOR}
      <CommonIcon xml={darkDoubleHeadedArrow} width={12} height={14} style={styles.inline} />
      <Text style={FontStyle.ParagraphXSmall}> {variant}</Text>
    </>
  );
  return (
    <View style={styles.facts}>
      {!!rating && <YKStarFill width={16} height={15.18} />}
      {(!!text || inlineVariant) && (
        <Text style={styles.text}>
          {text}
          {inlineVariant}
        </Text>
      )}
      <DietIcons diets={line.diet_codes} margin={DIET_ICON_GAP} />
      {!!variant && hasDiets && (
        <View style={styles.variant}>
          <CommonIcon xml={doubleHeadedArrow} width={11} height={12} />
          <Text style={styles.variantName}>{variant}</Text>
        </View>
      )}
    </View>
  );
}

/** One line of a subscriber's week. */
export function PeriodItem(props: PeriodItemProps) {
  const { periodItem: line, week, postCutOffTime } = props;
  const showItemRating = !!week.converted_order?.show_item_rating;
  return (
    <Pressable accessible={false} style={cardStyles.row} onPress={() => openItem(props)}>
      <View>
        <PreviewImage source={{ uri: line.thumbnail_image_url }} size="120x120" />
        <CircleCount num={line.quantity} style={styles.count} textStyle={styles.figure} />
      </View>
      <View style={cardStyles.texts}>
        <Text style={cardStyles.name}>{line.product_name}</Text>
        <Text style={cardStyles.subtitle}>{line.product_subtitle}</Text>
        <View style={[styles.bottom, !postCutOffTime && styles.withTrash]}>
          <Facts line={line} showItemRating={showItemRating} />
          {!postCutOffTime && (
            <Pressable
              role="button"
              aria-label={`Remove ${line.product_name}`}
              hitSlop={CommonStyles.hitSlop20}
              style={styles.trash}
              onPress={guarded(() => dispatch(YKSSRDPActions.modifyCartItem({ periodItemId: line.id })))}
            >
              <Image source={Resources.icons.trash.small} />
            </Pressable>
          )}
        </View>
        {showItemRating && !line.rating_completed && (
          <RatingView
            size="small"
            value={line.rating?.toString()}
            style={styles.stars}
            onChange={(stars) => rateItem(props, stars)}
          />
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  count: {
    position: 'absolute',
    top: -scale(10),
    left: -scale(10),
    backgroundColor: Color.Surface.YKBlueFill,
  },
  figure: { color: Color.Text.OnInteractive },
  bottom: { flexDirection: 'row', alignItems: 'flex-start', gap: scale(8), marginTop: scale(4) },
  // The icon stands in the same corner of every row, however long the texts are.
  withTrash: { flexGrow: 1 },
  trash: { alignSelf: 'flex-end' },
  facts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: scale(5) },
  text: { ...FontStyle.ParagraphXSmallMed, flexShrink: 1 },
  // In a text it would stand on the base line.
  inline: { transform: [{ translateY: scale(2) }] },
  variant: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: scale(4), marginTop: scale(2) },
  variantName: { ...FontStyle.ParagraphXSmall, flexShrink: 1 },
  stars: { marginTop: scale(10) },
});
