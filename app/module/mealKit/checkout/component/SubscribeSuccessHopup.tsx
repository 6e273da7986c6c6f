/*
 * Draws the sheet that greets a new subscriber, with the discount in its heading and one button
 * below. The button and the close icon both do no more than call the caller's `onDismiss`, so the
 * sheet itself navigates nowhere.
 */
import { StyleSheet, View } from 'react-native';
import { Button, PreviewImage, Text } from '@/component';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { Color } from '@/shared/Color';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CloseIcon } from '../../common/component/CloseIcon';
import { YKSSHopupCommonInfo } from '../../common/component/YKSSHopupCommonInfo';
import { sectionStyles } from '../../common/styles';

interface SubscribeSuccessHopupProps {
  /** In per cent. */
  discount: number;
  /**
   * A missing or empty URL leaves the badge out and the rest of the sheet as it is.
   */
  indicatorImageUrl: Maybe<string>;
  onDismiss?: () => void;
}

export const SubscribeSuccessHopup = ({
  discount,
  indicatorImageUrl,
  onDismiss,
}: SubscribeSuccessHopupProps) => (
  <View style={[sheetStyles.sheet, sectionStyles.buttons, styles.sheet]}>
    {!!indicatorImageUrl && (
      <View style={styles.badge}>
        <PreviewImage source={{ uri: indicatorImageUrl }} size="50x62" useOriginalUrl resizeMode="contain" />
      </View>
    )}
    <Text style={sectionStyles.eyebrow}>WELCOME TO YARROWBY</Text>
    <Text role="heading" style={sectionStyles.heading}>{`You’ve unlocked ${discount}% off everything`}</Text>
    <YKSSHopupCommonInfo discount={discount} />
    <Button type="primary" style={sectionStyles.button} onPress={guarded(() => onDismiss?.())}>
      View your upcoming order
    </Button>
    <CloseIcon onPress={onDismiss} />
  </View>
);

/**
 * The badge starts 28 scaled units above the sheet's top edge, so `overflow` has to stay visible
 * or that part could be cut off. The top padding of 52 leaves room for the part that hangs inside.
 */
const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    paddingTop: scale(52),
    overflow: 'visible',
    backgroundColor: Color.Surface.Yarrowby,
  },
  badge: { position: 'absolute', top: scale(-28) },
});
