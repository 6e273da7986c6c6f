/*
 * Welcomes a new member by first name and repeats the benefits just gained. The texts come in as
 * props from the join, while the name is read from the user module. Both the main button and the
 * close button end in onDismiss.
 */
import { StyleSheet, View } from 'react-native';
import { Button, MemberSmallLogo, Text, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { useScreenFocus } from '@/component/useScreenFocus';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { membershipStyles as common } from './styles';

interface JoinSuccessfulProps {
  formatted_membership_benefit: string;
  /**
   * Null or an empty text leaves the footnote out. The double negation in the markup matters, as a
   * bare empty string would otherwise become a child of the View, outside any Text.
   */
  asterisk_text: string | null;
  onDismiss: () => void;
}

export function JoinSuccessful({
  formatted_membership_benefit,
  asterisk_text,
  onDismiss,
}: JoinSuccessfulProps) {
  // The name is read with optional chaining, so the sheet still renders before userInfo is there.
  const { userInfo } = useModuleState('user', ['userInfo']);
  // Just the close button checks the focus; the main button dismisses without it. Its label says
  // CHECKOUT if Checkout is anywhere in the stack and CART in the other cases.
  const isFocused = useScreenFocus();

  return (
    <View style={[sheetStyles.sheet, common.sheet, styles.sheet]}>
      <MemberSmallLogo width={60} height={60} color="Icon.MembershipDark" />
      <Text role="heading" style={[FontStyle.HeadingXSmall, common.centered]}>
        Welcome {userInfo?.first_name}, you’re now a Tolvik+ Member
      </Text>
      <Text style={[FontStyle.ParagraphSmall, common.centered]}>
        You’ll now enjoy {formatted_membership_benefit}.
      </Text>
      {!!asterisk_text && <Text style={[common.footnote, common.centered]}>{asterisk_text}</Text>}
      <Button type="primary" style={styles.button} onPress={onDismiss}>
        {`RETURN TO ${Navigation.isInStack('Checkout') ? 'CHECKOUT' : 'CART'}`}
      </Button>
      <CloseButton
        icon={<X16 />}
        hitSlop={CommonStyles.hitSlop12}
        style={common.close}
        onPress={() => isFocused && onDismiss()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center' },
  button: { marginTop: scale(12) },
});
