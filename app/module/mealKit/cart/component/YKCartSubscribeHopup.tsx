/*
 * Asks whether the order should become a weekly subscription, with the discount in the heading and
 * in the shared information block. Picture and text scroll, while the two buttons stay below them.
 * What either answer leads to is left to the callbacks.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Button, PreviewImage, Text, XCircleFill } from '@/component';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CloseIcon } from '../../common/component/CloseIcon';
import { YKSSHopupCommonInfo } from '../../common/component/YKSSHopupCommonInfo';
import { sectionStyles } from '../../common/styles';

interface SubscribeHopupProps {
  /** In per cent. */
  discount: number;
  /**
   * May be missing; the preview then gets an empty `uri`, not null.
   */
  imageUrl: Maybe<string>;
  subscribe: () => void;
  /**
   * Serves both the button that declines and the close icon, so the caller can't tell the two
   * apart. Without it the button does nothing.
   */
  onDismiss?: () => void;
}

/**
 * The sheet takes at most 94% of `CommonStyles.height`, for example 752 of 800. Longer content
 * scrolls inside, since the buttons are outside the `ScrollView`.
 */
export const YKCartSubscribeHopup = ({ discount, imageUrl, subscribe, onDismiss }: SubscribeHopupProps) => (
  <View style={[sheetStyles.sheet, styles.sheet, { maxHeight: CommonStyles.height * 0.94 }]}>
    <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
      <Image source={Resources.imgs.yk.subscribeConfirmHopupImage} style={styles.image} />
      <View style={styles.content}>
        <PreviewImage source={{ uri: imageUrl ?? '' }} size="87x35" useOriginalUrl resizeMode="contain" />
        <Text role="heading" style={[sectionStyles.heading, styles.heading]}>
          {`Subscribe and save ${discount}% on weekly orders`}
        </Text>
        <YKSSHopupCommonInfo discount={discount} />
      </View>
    </ScrollView>
    <View style={[sectionStyles.buttons, styles.buttons]}>
      <Button type="primary" style={sectionStyles.button} onPress={guarded(subscribe)}>
        Yes, subscribe and save
      </Button>
      <Button type="plain" style={sectionStyles.button} onPress={guarded(() => onDismiss?.())}>
        No, don’t subscribe
      </Button>
    </View>
    <CloseIcon icon={<XCircleFill />} onPress={onDismiss} />
  </View>
);

/**
 * `overflow` clips the picture, which spans the full width, to the outline of the sheet.
 */
const styles = StyleSheet.create({
  sheet: { overflow: 'hidden', backgroundColor: Color.Surface.Yarrowby },
  image: { width: '100%', height: scale(160) },
  content: { alignItems: 'center', paddingTop: scale(20), paddingHorizontal: scale(24) },
  heading: { marginTop: scale(8) },
  buttons: { paddingTop: 0 },
});
