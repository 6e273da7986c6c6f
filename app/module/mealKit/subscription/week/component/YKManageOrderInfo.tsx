/*
 * Shows the day of a previewed delivery and the lines of its order, with a way to add more. The
 * day row asks for the possible delivery dates, and each line can ask for its own removal. Both go
 * out as actions, so the list changes when a new preview comes in. Adding items goes back one page
 * instead of opening a new one.
 */
import { Image, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Button, Chevron16, CircleCount, PreviewImage, Text } from '@/component';
import { dispatch } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKManageOrderActions } from '../../../common/actions';
import { AddItems } from '../../../common/component/AddItems';
import { Customization, LinePrice } from '../../../common/component/lineParts';
import { YKCheckoutUtil } from '../../../common/YKCheckoutUtil';
import { pageStyles } from '../../component/pageStyles';
import type { YKPeriodPreviewItemRecord, YKPeriodPreviewRecord } from '../../type';

/**
 * An unavailable item is faded to an opacity of 0.3 but stays in the list and can still be
 * removed. Removal hands the whole line to the action, not just the id of the item, and goes
 * through `guarded`, which is there for double presses.
 */
function YKManageOrderItem({ line }: { line: YKPeriodPreviewItemRecord }) {
  const { item } = line;
  // The `!!` before the serving size matters for a size of 0 or an empty string. Without it that
  // value itself would be rendered outside a Text, which React Native doesn't allow.
  return (
    <View style={[styles.item, pageStyles.rule, item.status === 'UNAVAILABLE' && styles.soldOut]}>
      <View>
        <PreviewImage source={{ uri: item.thumbnail_image_url }} size="40x40" />
        <CircleCount num={item.quantity} style={styles.quantity} />
      </View>
      <View style={styles.texts}>
        <Text style={FontStyle.ParagraphSmallMed}>{item.product_name}</Text>
        {!!item.selected_serving_size && (
          <Text style={pageStyles.note}>{`${item.selected_serving_size} Servings`}</Text>
        )}
        <Customization of={item} />
        <View style={styles.foot}>
          <LinePrice of={line} isSubscription />
          <TouchableOpacity
            accessibilityRole="button"
            aria-label={`Remove ${item.product_name}`}
            hitSlop={CommonStyles.hitSlop20}
            onPress={guarded(() => dispatch(YKManageOrderActions.deleteItem(line)))}
          >
            <Image source={Resources.icons.trash.small} />
          </TouchableOpacity>
        </View>
      </View>
    </View>
  );
}

/**
 * Takes the place of the list and of the usual row for adding items. `Navigation.goBack` is handed
 * over as a bare function, so it has to work when it is called apart from `Navigation`.
 */
const NoItems = () => (
  <View style={styles.empty}>
    <Text style={FontStyle.ParagraphMediumMed}>You have no items in your cart</Text>
    <Image source={Resources.imgs.yk.updatePreferencesImage} style={styles.emptyImage} />
    <Button type="primary" onPress={Navigation.goBack}>
      Add items to your order
    </Button>
  </View>
);

/** The day and the items. More items are added on the menu, which lies under this page. */
export function YKManageOrderInfo({ preview }: { preview: YKPeriodPreviewRecord }) {
  // Decides on three things at once: the rule below the day, the sentence about the arrival, and
  // the end of the section. With an empty list the day is still shown and can still be pressed.
  const hasItems = preview.items.length > 0;
  // The lines are keyed by the id of their item, so that id has to be unique within an order. Two
  // lines with the same id would confuse React when one of them is removed.
  return (
    <View style={pageStyles.rule}>
      <Pressable
        role="button"
        style={[pageStyles.row, pageStyles.content, hasItems && pageStyles.rule]}
        onPress={() => dispatch(YKManageOrderActions.getListPeriodPreViewDeliveryDate())}
      >
        <View style={styles.texts}>
          <Text style={pageStyles.eyebrow}>Scheduled for</Text>
          <Text style={FontStyle.HeadingXSmall}>
            {YKCheckoutUtil.formatDeliveryDate(preview.delivery_date)}
          </Text>
          {hasItems && (
            <Text style={pageStyles.note}>
              {`Your order will arrive by ${YKCheckoutUtil.formatStandardDeliveryTime(preview.standard_delivery_time)}.`}
            </Text>
          )}
        </View>
        <Chevron16 direction="right" />
      </Pressable>
      {preview.items.map((line) => (
        <YKManageOrderItem key={line.item.id} line={line} />
      ))}
      {hasItems ? <AddItems addItems={Navigation.goBack} style={styles.addItems} /> : <NoItems />}
    </View>
  );
}

/**
 * The negative offsets of `quantity` let the count hang over the upper left corner of the
 * thumbnail. `texts` serves both the day row and the item rows, so a change to it shows in both.
 */
const styles = StyleSheet.create({
  item: { flexDirection: 'row', gap: scale(16), marginHorizontal: scale(24), paddingVertical: scale(16) },
  soldOut: { opacity: 0.3 },
  quantity: { position: 'absolute', top: scale(-8), left: scale(-8) },
  texts: { flex: 1, gap: scale(4) },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  addItems: { height: scale(66) },
  empty: { alignItems: 'center', gap: scale(20), paddingHorizontal: scale(30), paddingBottom: scale(32) },
  emptyImage: { width: scale(75), height: scale(81) },
});
