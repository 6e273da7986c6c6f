/*
 * Draws one location on the map as a pin and, when it is selected, a second marker with its name
 * at the same coordinate. The record's type and the selection decide the pin's image. A press
 * hands the whole record back to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { MapMarker, MapPin } from '@/platform/view/MapView';
import { HDRTypes, type HdrItemRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

interface HDRIconProps {
  hdrData: HdrItemRecord;
  isSelected: boolean;
  /**
   * Suppresses the name label; the pin itself is still drawn.
   */
  type?: 'support';
  /**
   * When this is left out, the pin gets undefined as its press handler, not an empty function.
   */
  touchPin?: (location: HdrItemRecord) => void;
}

/**
 * Coming soon is tested first, so such a location keeps 'hdr_pin3' even while selected; its
 * selection shows only in the label.
 */
function imageOf({ type }: HdrItemRecord, isSelected: boolean): string {
  if (type === HDRTypes.COMING_SOON) return 'hdr_pin3';
  return isSelected ? 'hdr_pin1' : 'hdr_pin2';
}

/** A location's pin; the selected one carries its name. */
export const HDRIcon = ({ hdrData, isSelected, type, touchPin }: HDRIconProps) => (
  <>
    <MapPin
      id={hdrData.id}
      coordinate={hdrData.location}
      image={imageOf(hdrData, isSelected)}
      onPress={touchPin && (() => touchPin(hdrData))}
    />
    {isSelected && type !== 'support' && (
      <MapMarker id={`${hdrData.id}selected`} coordinate={hdrData.location}>
        <View style={styles.marker}>
          <View style={styles.box}>
            <Text numberOfLines={1} style={styles.name}>
              {hdrData.name}
            </Text>
          </View>
        </View>
      </MapMarker>
    )}
  </>
);

/**
 * Used twice: as the label's height and as part of the marker's. The label sits at the marker's
 * top, which leaves the lower 46 points free for the pin.
 */
const boxHeight = scale(22);
/** The label stands above the pin. */
const PIN_HEIGHT = 46;

const styles = StyleSheet.create({
  marker: { height: boxHeight + PIN_HEIGHT },
  box: {
    height: boxHeight,
    paddingHorizontal: scale(8),
    justifyContent: 'center',
    borderRadius: scale(4),
    backgroundColor: Color.Background.Default,
  },
  name: FontStyle.ParagraphXXSmallMed,
});
