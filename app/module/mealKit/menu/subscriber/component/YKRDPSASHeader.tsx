/*
 * Builds the part of the subscriber's page that scrolls above the menu: icons and logo, the strip
 * of weeks, warnings and the detail of the selected week. Whether that week can still be edited
 * decides the rest: an editable week gets the coloured band, the editing detail, the menu heading
 * and the jump links, while a loaded week past editing gets a read-only style of detail and no
 * menu parts. It keeps no state; its measured height and the tapped jump links go back to the
 * parent through callbacks.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { PreviewImage, SettingsIcon, SupportIcon, Text } from '@/component';
import { useTopInset } from '@/component/useTopInset';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { WarningBanner } from '../../../common/component/warnings';
import { getTargetPeriodDetail, isEditable } from '../../../common/periods';
import { YKLandingPageClickSource, YKLandingPagePageSource } from '../../../common/sources';
import type { YKBrandAssetRecord, YKPeriodListRecord, YKPeriodRecord } from '../../../common/type';
import { JumpLinks } from '../../component/JumpLinks';
import { PeriodDetail, PostCutOffPeriodDetail } from './PeriodDetail';
import { PeriodsHeader } from './PeriodsHeader';

/**
 * The list of weeks and the detail of one week arrive separately, so each can be null on its own.
 * Without the list nothing is drawn; without the detail the strip of weeks still is.
 */
interface YKRDPSASHeaderProps {
  listPeriod: YKPeriodListRecord | null;
  /**
   * The selected week as the caller resolved it, which may carry unsaved edits. Null leaves out
   * the detail block.
   */
  periodDetail: YKPeriodRecord | null;
  activeCycleId: string | null;
  /** In per cent; unknown until a menu is loaded. */
  discount: number | undefined;
  /**
   * Tells the editable detail that the selected week has changes not yet saved.
   */
  isUpdate: boolean;
  /**
   * Receives the id of the tapped link; the scrolling is up to the caller.
   */
  handleJumpLink: (jumpLinkId: string) => void;
  /**
   * Called on each layout, so the caller learns of a new height when a banner or the detail
   * appears or goes.
   */
  setHeaderHeight: (height: number) => void;
}

/**
 * Settings open on the landing page, and the two sources tell that page where the visit came from.
 */
const openSettings = () =>
  Navigation.switch('YKLandingPage', {
    pageSource: YKLandingPagePageSource.YK_SUBSCRIPTION_PAGE,
    clickSource: YKLandingPageClickSource.SETTINGS_ICON,
  });

/**
 * The logo is left out while the brand asset is null; the row is laid out with space-between, so
 * the two icons then keep to the edges.
 */
const TopRow = ({ brand }: { brand: YKBrandAssetRecord | null }) => (
  <View style={styles.topRow}>
    <Pressable role="button" aria-label="Settings" hitSlop={CommonStyles.hitSlop12} onPress={openSettings}>
      <SettingsIcon />
    </Pressable>
    {brand?.small_logo_image && (
      <PreviewImage
        source={{ uri: brand.featured_logo_image?.image_url }}
        size="79x32"
        useOriginalUrl
        resizeMode="contain"
      />
    )}
    <Pressable
      role="button"
      aria-label="Support"
      hitSlop={CommonStyles.hitSlop12}
      onPress={() => Navigation.switch('Support')}
    >
      <SupportIcon />
    </Pressable>
  </View>
);

/**
 * With an undefined discount the sentence is still rendered, as "% off every order", but at
 * opacity 0, so it takes up its line without being seen.
 */
const MenuHeading = ({ discount }: Pick<YKRDPSASHeaderProps, 'discount'>) => (
  <View style={styles.menuHeading}>
    <Text role="heading" style={FontStyle.HeadingXSmall}>
      This week’s menu
    </Text>
    {/* The line keeps its place while the discount is unknown, so that nothing jumps. */}
    <Text style={[FontStyle.ParagraphXSmall, discount === undefined && styles.unseen]}>
      You’re getting <Text style={FontStyle.ParagraphXSmallMed}>{discount}% off every order</Text> as a
      subscriber
    </Text>
  </View>
);

/** Everything above the subscriber's menu: the weeks and the selected one's detail. */
export function YKRDPSASHeader(props: YKRDPSASHeaderProps) {
  const { listPeriod, periodDetail, activeCycleId } = props;
  // Both hooks run ahead of the early return below, because React needs the same hooks in the same
  // order on every render.
  const { ykBrandAsset } = useModuleState('main', ['ykBrandAsset']);
  const paddingTop = useTopInset();
  if (!listPeriod) return null;
  // Looked up in the list rather than taken from periodDetail, so the delivery-date warning can
  // show before the detail has loaded. The converted order does come from the detail and is
  // undefined until then.
  const listedWeek = getTargetPeriodDetail({ activeCycleId, listPeriod });
  // The same check on the same week decides in the parent whether the menu gets rows, so heading,
  // jump links and dishes appear and vanish together.
  const canEdit = isEditable(periodDetail);
  return (
    <View onLayout={({ nativeEvent }) => props.setHeaderHeight(nativeEvent.layout.height)}>
      <View style={[{ paddingTop }, canEdit && styles.band]}>
        <TopRow brand={ykBrandAsset} />
        <PeriodsHeader activeCycleId={activeCycleId} listPeriod={listPeriod} periodDetail={periodDetail} />
        {listedWeek && (
          <WarningBanner
            deliveryDate={listedWeek.delivery_date}
            deliveryDateChangedBySystem={listedWeek.delivery_date_changed_by_system}
            convertedOrder={periodDetail?.converted_order}
          />
        )}
        {periodDetail &&
          (canEdit ? (
            <PeriodDetail
              periodDetail={periodDetail}
              orderMinimumAmount={listPeriod.order_minimum_amount}
              needConfigPreference={listPeriod.need_config_preference}
              isUpdated={props.isUpdate}
            />
          ) : (
            <PostCutOffPeriodDetail periodDetail={periodDetail} />
          ))}
      </View>
      {canEdit && (
        <>
          <MenuHeading discount={props.discount} />
          <JumpLinks jumpLinks={ykBrandAsset?.jump_links} handleJumpLink={props.handleJumpLink} />
        </>
      )}
    </View>
  );
}

/**
 * The band colour lies on the upper block only, top inset included; the menu heading below it
 * keeps the page's own background.
 */
const styles = StyleSheet.create({
  band: { backgroundColor: Color.Surface.Yarrowby },
  topRow: {
    height: scale(64),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scale(24),
  },
  menuHeading: { alignItems: 'center', gap: scale(8), paddingTop: scale(32), paddingBottom: scale(24) },
  unseen: { opacity: 0 },
});
