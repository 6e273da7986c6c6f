import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, CustomKeyboardView, Text } from '@/component';
import type { ButtonProps } from '@/component/Button/Button';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TEXT_WITH_US } from '../texts';
import { supportStyles } from './styles';

interface PageBodyProps {
  heading?: string;
  /** The buttons at the foot. */
  footer?: ReactNode;
  /** Keeps the text fields and the footer clear of the keyboard. */
  hasFields?: boolean;
  children?: ReactNode;
}

/** The scrolling content of a support page. */
export function PageBody({ heading, footer, hasFields = false, children }: PageBodyProps) {
  const content = (
    <View style={styles.content}>
      {!!heading && (
        <Text role="heading" style={FontStyle.HeadingSmall}>
          {heading}
        </Text>
      )}
      {children}
    </View>
  );
  const foot = !!footer && <View style={styles.footer}>{footer}</View>;
  return hasFields ? (
    <CustomKeyboardView extraHeight={130} keyboardShouldPersistTaps="handled" footer={foot}>
      {content}
    </CustomKeyboardView>
  ) : (
    <>
      <ScrollView bounces={false} overScrollMode="never" style={supportStyles.grow}>
        {content}
      </ScrollView>
      {foot}
    </>
  );
}

interface PageButtonProps extends Omit<ButtonProps, 'onPress'> {
  onPress?: () => void;
}

/** Guarded: a double tap would register a case twice, or open the next step twice. */
export const PageButton = ({ onPress, ...props }: PageButtonProps) => (
  <Button type="primary" style={supportStyles.button} {...props} onPress={onPress && guarded(onPress)} />
);

/** Not guarded: each press registers a case and opens the conversation. */
export const TextWithUsButton = (props: PageButtonProps) => (
  <Button type="primary" style={supportStyles.button} {...props}>
    {TEXT_WITH_US}
  </Button>
);

export const Paragraph = ({ children }: { children: ReactNode }) => (
  <Text style={supportStyles.paragraph}>{children}</Text>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: CommonStyles.padding, paddingVertical: scale(24) },
  footer: {
    gap: scale(12),
    paddingTop: scale(12),
    paddingHorizontal: CommonStyles.padding,
    paddingBottom: scale(34),
  },
});
