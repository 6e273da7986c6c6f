/*
 * Draws the sheet with a location's picture, name, address, distance and hours, and offers to
 * select it or to see it on the map. It keeps no state: everything shown comes from the one record
 * passed in, and each press is handed to a callback. Closing goes through dismissHopUp, which
 * receives onDismiss.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, PreviewImage, testID, Text } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { dismissHopUp } from '@/component/HopUp/closing';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Resources } from '@/resources';
import type { HdrItemRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/**
 * The sheet decides nothing about the selection; whoever opens it supplies the consequences of
 * each press.
 */
interface HDRDetailModalProps {
  detail: HdrItemRecord;
  /**
   * Called without the location, so the handler has to know which record the sheet was opened for.
   */
  onSelectLocation: () => void;
  /**
   * Pressing the link only calls this; the sheet does not dismiss itself first, and the same holds
   * for the select button.
   */
  handleViewOnMap: () => void;
  /**
   * Used by the close button alone, which passes it to dismissHopUp instead of calling it
   * directly.
   */
  onDismiss: () => void;
}

/**
 * The children must be a string, so callers settle missing values first: hours that are absent
 * become '', which leaves the caption above an empty line.
 */
const Fact = ({ title, children }: { title: string; children: string }) => (
  <>
    <Text style={styles.caption}>{title}</Text>
    <Text style={styles.text}>{children}</Text>
  </>
);

/**
 * The distance is left out when it is null or empty. The double negation matters: a bare '' would
 * be rendered as text directly inside a View, which React Native does not allow.
 */
const Place = ({ detail }: Pick<HDRDetailModalProps, 'detail'>) => (
  <View style={styles.place}>
    <View style={styles.texts}>
      <Text role="heading" numberOfLines={2} style={styles.name}>
        {detail.name}
      </Text>
      <Text numberOfLines={2} style={styles.text}>
        {detail.formatted_address_line1}
      </Text>
      <Text style={styles.text}>{detail.formatted_address_line2}</Text>
    </View>
    {!!detail.formatted_straight_distance_in_mile && (
      <Text style={styles.distance}>{detail.formatted_straight_distance_in_mile}</Text>
    )}
  </View>
);

/** What a customer should know of a location before going there. */
export function HDRDetailModal({
  detail,
  onSelectLocation,
  handleViewOnMap,
  onDismiss,
}: HDRDetailModalProps) {
  // The inset is added to the sheet's own padding, so an inset of 34 gives 34 + scale(20) and the
  // button stays clear of the system's bottom bar.
  const { bottom } = useSafeAreaInsets();

  // The close and select buttons stand outside the ScrollView, so they stay in view when a long
  // description makes the content scroll. The location details need both the type 'WALMART' and a
  // text that is not empty; another type shows none even if its record has such a text.
  return (
    <View
      {...testID('HDR_DETAIL_HOPUP')}
      style={[sheetStyles.sheet, styles.sheet, { paddingBottom: bottom + scale(20) }]}
    >
      <CloseButton
        icon={<CommonIcon xml={Resources.svg.common.close16} width={16} height={16} />}
        hitSlop={CommonStyles.hitSlop20}
        style={styles.close}
        onPress={() => dismissHopUp({ onDismiss })}
      />
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        <PreviewImage
          source={{ uri: detail.detail_image_url }}
          size="315x160"
          showPlaceholderImg
          failedImage={Resources.icons.hdr.logo}
          failedResizeModal="center"
          style={styles.image}
        />
        <Place detail={detail} />
        {detail.location_type === 'WALMART' && !!detail.location_detail && (
          <Fact title="LOCATION DETAILS">{detail.location_detail}</Fact>
        )}
        <Fact title="HOURS">{detail.formatted_operation_hour ?? ''}</Fact>
        <Text {...testID('view_on_map')} role="link" style={styles.link} onPress={handleViewOnMap}>
          View on map
        </Text>
      </ScrollView>
      <Button
        type="primary"
        innerTestID="select_location_button"
        style={styles.button}
        onPress={onSelectLocation}
      >
        SELECT LOCATION
      </Button>
    </View>
  );
}

/**
 * maxHeight limits the sheet, and beyond it the content scrolls. `texts` takes the width the
 * distance leaves over, so a long name wraps instead of pushing the distance out of the row.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: CommonStyles.modalMaxHeight, paddingHorizontal: CommonStyles.padding },
  close: { alignSelf: 'flex-end', marginVertical: scale(20) },
  image: { borderRadius: scale(8), overflow: 'hidden', backgroundColor: Color.Surface.Subdued },
  place: { marginTop: scale(20), flexDirection: 'row', gap: scale(14) },
  texts: { flex: 1 },
  name: { ...FontStyle.HeadingXSmall, marginBottom: scale(6) },
  text: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued },
  distance: { ...FontStyle.ParagraphXSmall, marginTop: scale(6), color: Color.Text.Subtle },
  caption: { ...FontStyle.EyebrowSmallNew, marginTop: scale(20), marginBottom: scale(4) },
  link: { ...FontStyle.InteractiveSmallInline, marginTop: scale(20), alignSelf: 'flex-start' },
  button: { marginTop: scale(24) },
});
