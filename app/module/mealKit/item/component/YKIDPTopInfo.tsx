/*
 * Shows the upper part of the product page: a carousel, the name and badges, cooking time, diet
 * and spice, the description and the price. Most of it comes from the product, but the step
 * pictures and diet icons come from the chosen variant and change with it. Price has one form for
 * subscribers and another, with an optional way to the landing page, for everyone else. LoadedPage
 * measures the height of this part to find where the selection begins.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Clock, DietIcons, SeeMore, SpicyIcon, Text, TooltipIcon, YKSmallLogo } from '@/component';
import { IDPCarousel, MEDIA_HEIGHT } from '@/component/ItemPage';
import { CarouselSource } from '@/component/Video/carouselAsset';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { ItemBadge } from '../../common/component/ItemBadge';
import { YKLandingPageClickSource, YKLandingPagePageSource } from '../../common/sources';
import type { YKProductBasicRecord, YKProductVariantRecord } from '../../common/type';

/**
 * activeItem may be null while no variant is chosen; the carousel then has no step pictures and
 * DietIcons gets undefined.
 */
interface YKIDPTopInfoProps {
  product: YKProductBasicRecord;
  activeItem: YKProductVariantRecord | null;
  isSS: boolean;
  isAutoScroll: boolean;
}

const openLandingPage = () =>
  Navigation.switch('YKLandingPage', {
    pageSource: YKLandingPagePageSource.IDP,
    clickSource: YKLandingPageClickSource.SAS_PRICE_UPSELL,
  });

function Price({ product, isSS }: Pick<YKIDPTopInfoProps, 'isSS' | 'product'>) {
  // Read before the branch on isSS although subscribers don't need it, because hooks must run in
  // the same order on every render.
  const { ykCycleData } = useModuleState('ykRdp', ['ykCycleData']);
  const { formatted_price: price, formatted_subscribe_and_save_price: subscriberPrice } = product;
  // Empty parts are dropped before joining, so the dot appears between two texts and never alone:
  // "$9.99" and "2 servings" give "$9.99 · 2 servings", while a missing servings text leaves just
  // "$9.99".
  const withServings = (text: typeof subscriberPrice) =>
    [text, product.servings_display].filter(Boolean).join(' · ');
  // The struck-out regular price goes without the servings text, which follows the subscriber
  // price once for both.
  if (isSS) {
    return (
      <View style={styles.row}>
        <YKSmallLogo />
        <Text style={styles.formerPrice}>{price}</Text>
        <Text style={FontStyle.ParagraphSmallMed}>{withServings(subscriberPrice)}</Text>
      </View>
    );
  }
  // The offer needs both the cycle's flag and a subscriber price. While the cycle data is absent,
  // the optional chaining keeps the offer hidden and the regular price still shows.
  return (
    <>
      <Text style={FontStyle.ParagraphSmallMed}>{withServings(price)}</Text>
      {ykCycleData?.enable_yk_subscription && !!subscriberPrice && (
        <Pressable
          role="button"
          hitSlop={CommonStyles.hitSlop20}
          style={styles.row}
          onPress={openLandingPage}
        >
          <YKSmallLogo />
          <Text style={styles.upsell}>{`Subscribe & Save – ${subscriberPrice}`}</Text>
          <TooltipIcon />
        </Pressable>
      )}
    </>
  );
}

/**
 * Anything that should stay above the selection belongs in here. Placed outside the measured view,
 * it would throw off the offset that scrollToSelection works out.
 */
export function YKIDPTopInfo({ product, activeItem, isSS, isAutoScroll }: YKIDPTopInfoProps) {
  // Steps without a picture stay in the list as empty entries here and are dropped in the next
  // statement.
  const stepImages = activeItem?.preparation_steps?.map(({ image }) => image) ?? [];
  // The featured image comes first, followed by the steps in cooking order. An entry without an
  // address becomes an empty array, which flatMap removes: a featured image and three steps, one
  // of them without a picture, make three slides.
  const images = [product.featured_image, ...stepImages].flatMap((image) =>
    image?.image_url ? [image] : [],
  );
  // The fallback to an empty list lets the length check below hide the whole row, so no empty row
  // adds to the gap between the texts.
  const badges = product.badge?.secondary_badges ?? [];
  return (
    <>
      <IDPCarousel
        source={CarouselSource.YKIDP}
        isAutoScroll={isAutoScroll}
        height={MEDIA_HEIGHT}
        size="375x318"
        scaleBase="width"
        spotlight_tag={product.spotlight_tag}
        large_images={images}
      />
      <View style={styles.texts}>
        <View>
          <ItemBadge isIDP badge={product.badge} />
          <Text role="heading" style={FontStyle.HeadingXSmall}>
            {product.name}
          </Text>
          {!!product.subtitle && <Text style={styles.subtitle}>{product.subtitle}</Text>}
        </View>
        <View style={styles.row}>
          <View style={styles.chip}>
            <Clock width={15} height={15} />
            <Text style={FontStyle.ParagraphXSmallMed}>{`${product.average_cook_time} min`}</Text>
          </View>
          <DietIcons diets={activeItem?.diet_codes} />
          <SpicyIcon spiceLevel={product.spice_level} />
        </View>
        {!!product.description && (
          <SeeMore text={product.description} numberOfLines={8} txtStyle={FontStyle.ParagraphSmall} />
        )}
        {badges.length > 0 && (
          <View style={styles.row}>
            {badges.map(({ id, name }) => (
              <View key={id} style={styles.chip}>
                <Text style={FontStyle.ParagraphXXSmall}>{name}</Text>
              </View>
            ))}
          </View>
        )}
        <Price product={product} isSS={isSS} />
      </View>
    </>
  );
}

/**
 * Rows wrap, so many badges or a long offer continue on a new line instead of running off the
 * screen.
 */
const styles = StyleSheet.create({
  texts: { gap: scale(12), paddingHorizontal: CommonStyles.padding, paddingVertical: scale(24) },
  subtitle: { ...FontStyle.ParagraphSmall, marginTop: scale(4), color: Color.Text.Subdued },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: scale(8) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(6),
    paddingHorizontal: scale(8),
    paddingVertical: scale(3),
    borderRadius: scale(4),
    backgroundColor: Color.Surface.YKDefault,
  },
  formerPrice: { ...FontStyle.ParagraphSmall, color: Color.Text.Subtle, textDecorationLine: 'line-through' },
  upsell: { ...FontStyle.ParagraphXSmallMed, color: Color.Icon.YKDefault },
});
