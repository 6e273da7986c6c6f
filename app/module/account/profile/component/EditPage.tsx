import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { KeyboardScrollView, Screen } from '@/component';
import { useBackButton } from '@/component/useBackButton';
import { useIsKeyboardShown } from '@/module/login';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { Footer } from '../../component/Footer';

/** Pushes the button to the page's foot, and lets it follow the fields while the keyboard is up. */
function KeyboardSpacer() {
  const isKeyboardShown = useIsKeyboardShown();
  const [flex] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const toValue = isKeyboardShown ? 0 : 1;
    Animated.timing(flex, { toValue, duration: 200, easing: Easing.linear, useNativeDriver: false }).start();
  }, [flex, isKeyboardShown]);
  return <Animated.View style={{ flexGrow: flex }} />;
}

interface EditPageProps {
  title: string;
  button: ReactNode;
  /** Called instead of going back. */
  onLeave?: () => void;
  children: ReactNode;
}

/** The frame of the pages that change one field of the profile. */
export function EditPage({ title, button, onLeave = Navigation.goBack, children }: EditPageProps) {
  const leave = () => {
    dismissKeyboard();
    onLeave();
  };
  useBackButton(leave);

  return (
    <Screen
      pageTestID={`EDIT_${title.toUpperCase()}_PAGE`}
      headerType="LIGHT"
      titleConfig={{ title }}
      leftIconConfig={{ onPress: leave }}
    >
      <KeyboardScrollView hideStickyView>
        <View style={styles.fields}>{children}</View>
        <KeyboardSpacer />
        <Footer>{button}</Footer>
      </KeyboardScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  fields: { paddingTop: scale(32), paddingHorizontal: CommonStyles.padding },
});
