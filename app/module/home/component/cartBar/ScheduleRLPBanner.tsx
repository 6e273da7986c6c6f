/*
 * Shows a strip that invites the user to schedule an order, and records each time it appears.
 * Mounting it is what counts as a showing: the effect marks it in the `main` module, raises a
 * stored counter and sends an analytics event. The close button only dispatches a toggle, so
 * taking the strip away is up to whoever mounted it.
 */
import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { gradientMarkup } from '@/component/LinearGradient/gradientMarkup';
import { actionsOf, dispatch } from '@/framework';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { commonSvg } from '@/resources/icons/commonSvg';
import { RLPEvent } from '@/service/RLPEvent';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

/**
 * Used for both the gradient's drawing and the icon's box, which keeps the two in proportion.
 */
const size = { width: 315, height: 48 };

/**
 * Both points have a y of 0, so the color changes from left to right only, over the full 315.
 */
const background = gradientMarkup({
  ...size,
  shape: `rect width="${size.width}" height="${size.height}" rx="4"`,
  from: [0, 0],
  to: [size.width, 0],
  stops: [{ color: Color.Interactive.Default }, { color: '#0E7A3D', offset: 1 }],
});

function countShowing(): void {
  dispatch(actionsOf('main').setScheduleBannerAndHopUpDidShow('RLP'));
  // Nothing is stored before the first showing, so the count starts from 0 and 1 is written.
  const showings = storage.getNumber(StorageKey.SCHEDULE_BANNER_HOPUP_COUNT) ?? 0;
  storage.set(StorageKey.SCHEDULE_BANNER_HOPUP_COUNT, showings + 1);
  RLPEvent.scheduleBannerViewed({ pageSource: 'RLP' });
}

export function ScheduleRLPBanner() {
  // The empty dependency list ties the count to the mount: renders don't add to it, but mounting
  // again does.
  useEffect(countShowing, []);
  return (
    <View style={styles.strip}>
      <CommonIcon {...size} xml={background} />
      <View style={styles.content}>
        <CommonIcon xml={commonSvg.scheduleBanner} width={14} height={15} color="Text.OnInteractive" />
        <Text style={styles.text}>Schedule your order for later today</Text>
        <TouchableOpacity
          accessibilityLabel="Close"
          {...testID('close_schedule_banner')}
          accessibilityRole="button"
          hitSlop={CommonStyles.hitSlop20}
          onPress={guarded(() => dispatch(actionsOf('rlp').setRlpScheduleBannerToggle(false)))}
        >
          <CommonIcon xml={commonSvg.close16} width={10} height={10} color="Text.OnInteractive" />
        </TouchableOpacity>
      </View>
    </View>
  );
}

/**
 * The strip sets no width and takes it from the background icon, its one child in the normal flow.
 * The content is laid over that icon with `absoluteFill`.
 */
const styles = StyleSheet.create({
  strip: { position: 'absolute', left: CommonStyles.padding, bottom: scale(8) },
  content: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    paddingHorizontal: scale(16),
  },
  text: { ...FontStyle.ParagraphXSmallMed, flex: 1, color: Color.Text.OnInteractive },
});
