import type { ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardScrollView, Screen, Text } from '@/component';
import type { ScreenProps } from '@/component/Screen/Screen';
import { CommonStyles } from '@/shared/CommonStyles';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { loginFontStyles } from './loginFontStyles';

export interface LoginPageProps {
  pageTestID: string;
  screenProps?: ScreenProps;
  title: string;
  /** Stays under the title also while the page is blocked. */
  subtitle?: ReactNode;
  /** Gives way to the "too many attempts" error. */
  description?: ReactNode;
  isBlocked: boolean;
  blockStyle?: TextStyle;
  /** Hides the title and the texts under it, to make room for the keyboard. */
  hidesHeading?: boolean;
  /** The space above the fields, in design units. */
  gap?: number;
  footer?: ReactNode;
  /** Keeps the footer on top of the keyboard. */
  isSticky?: boolean;
  extraScrollHeight?: number;
  children: ReactNode;
}

/** The frame of the pages that sign somebody in: a heading, fields, and buttons at the foot. */
export function LoginPage(props: LoginPageProps) {
  const { title, subtitle, description, isBlocked, blockStyle = loginFontStyles.block, footer } = props;
  const { bottom } = useSafeAreaInsets();

  return (
    <Screen pageTestID={props.pageTestID} {...props.screenProps}>
      <KeyboardScrollView
        isSticky={props.isSticky}
        extraScrollHeight={props.extraScrollHeight}
        footerComponent={
          !!footer && (
            <View style={[styles.footer, { paddingBottom: Math.max(bottom, scale(20)) }]}>{footer}</View>
          )
        }
      >
        {!props.hidesHeading && (
          <View style={styles.heading}>
            <Text role="heading" style={loginFontStyles.title}>
              {title}
            </Text>
            {subtitle}
            {isBlocked && (
              <Text role="alert" style={blockStyle}>
                {PromptConfig.TOO_MANY_ATTEMPTS}
              </Text>
            )}
            {!isBlocked && typeof description === 'string' && (
              <Text style={loginFontStyles.description}>{description}</Text>
            )}
            {!isBlocked && typeof description !== 'string' && description}
          </View>
        )}
        <View style={[styles.fields, { paddingTop: scale(props.gap ?? 32) }]}>{props.children}</View>
      </KeyboardScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  heading: { gap: scale(12), paddingTop: scale(12), paddingHorizontal: CommonStyles.padding },
  fields: { paddingHorizontal: CommonStyles.padding },
  footer: { gap: scale(12), paddingTop: scale(16), paddingHorizontal: CommonStyles.padding },
});
