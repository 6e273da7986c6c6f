/*
 * Shows a link that asks for a new code and, for a while after a tap, a note in its place. A tap
 * takes the lock from `useSendLock` and starts the note's animation; the request itself goes out
 * when that animation ends. The lock also decides which of the two is drawn, so the link comes
 * back once its 10 seconds are over.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import resendIcon from '@/resources/icons/resend_code_icon.png';
import type { PhoneData } from '@/service/api/records/customer';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { Color } from '@/shared/Color';
import { PhoneUtil } from '@/shared/PhoneUtil';
import { scale } from '@/shared/scale';
import { restartSmsReader, useSendLock } from '../hooks';
import { LoginEvent } from '../LoginEvent';
import { loginFontStyles } from './loginFontStyles';

interface ResendPhoneCodeProps {
  phoneData: PhoneData;
  /** Takes the code that the phone reads from the new text message. */
  setMessage: (code: string) => void;
  /** The code confirms a new number in the profile, not a login. */
  isFromUpdatePage?: boolean;
}

const fullWidth = { inputRange: [0, 1], outputRange: ['0%', '100%'] };

/** The link that asks for a new code. It is sent once the note that says so has slid in. */
export function ResendPhoneCode({ phoneData, setMessage, isFromUpdatePage = false }: ResendPhoneCodeProps) {
  const { isLocked, hasSent, lock } = useSendLock();
  const [progress] = useState(() => new Animated.Value(0));
  const [isSliding, setIsSliding] = useState(false);
  // Stopping the animation on unmount ends it with `finished` false, so `send` isn't called for a
  // component that is gone.
  useEffect(() => () => progress.stopAnimation(), [progress]);

  const send = () => {
    setIsSliding(false);
    dispatch(
      isFromUpdatePage
        ? actionsOf('profile').updatePhoneResendCode(phoneData)
        : actionsOf('login').sendSMSCodeDirectly(phoneData),
    );
    restartSmsReader(setMessage);
  };

  // The page is taken at the tap, because another one may be on top 300 ms later. The value goes
  // back to 0 since an earlier resend left it at 1.
  const resend = () => {
    const page = topRouteVisit();
    LoginEvent.resendPhoneCodeClicked();
    lock();
    setIsSliding(true);
    progress.setValue(0);
    Animated.timing(progress, {
      toValue: 1,
      duration: 300,
      easing: Easing.linear,
      useNativeDriver: false,
      // A page that was left still slides out for a moment.
    }).start(({ finished }) => finished && !page.isOver && send());
  };

  // At first the lock holds but nothing was sent, so the link shows as disabled. After a tap both
  // are true and the note shows.
  if (hasSent && isLocked) {
    return (
      <View role="status" style={styles.sent}>
        <Image source={resendIcon} style={styles.icon} />
        <Animated.View style={[styles.note, { width: progress.interpolate(fullWidth) }]}>
          <Text numberOfLines={isSliding ? 1 : 2} style={loginFontStyles.description}>
            New code sent to {PhoneUtil.formatPhone(phoneData)}
          </Text>
        </Animated.View>
      </View>
    );
  }
  return (
    <Text {...testID('resend_text_line')} style={loginFontStyles.description}>
      Didn’t receive a code?{' '}
      <Text
        role="link"
        aria-disabled={isLocked}
        style={[loginFontStyles.descriptionLink, isLocked && styles.disabled]}
        onPress={isLocked ? undefined : resend}
      >
        Resend
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  sent: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  icon: { width: scale(16), height: scale(16) },
  note: { flexShrink: 1 },
  disabled: { color: Color.Text.Disabled },
});
