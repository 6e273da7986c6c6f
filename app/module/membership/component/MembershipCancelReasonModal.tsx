/*
 * Lists the cancel reasons as checkboxes above a free-text box and hands the ticked codes to the
 * membership module. The modal owns both the codes and the text; an option row holds no state and
 * passes back a whole new code list. Ticking and typing meet in the OTHER code: typed text ticks
 * it, and a ticked OTHER needs text before the submit button is enabled. Closing leads to the
 * homepage and logs a dismissal without dispatching anything.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, InputV2, KeyboardScrollView, Screen, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TolvikCancelMembershipReasonCodeView as ReasonCode } from '@/shared/vocabulary';
import { membershipAction } from '../actions';
import { MembershipEvent } from '../MembershipEvent';
import type { MembershipCancelReasonRecord } from '../type';
import { membershipStyles as common } from './styles';

interface ReasonOptionProps {
  option: MembershipCancelReasonRecord;
  activeOption: ReasonCode[];
  /**
   * Takes the complete next list rather than one code, as the parent replaces its state with it.
   */
  setActiveOption: (codes: ReasonCode[]) => void;
}

function ReasonOption({ option: { code, description }, activeOption, setActiveOption }: ReasonOptionProps) {
  const isChecked = activeOption.includes(code);
  const { darkSelected, darkUnselected } = Resources.icons.checkbox;
  // With codes [A, B], pressing A gives [B] and pressing it again gives [B, A], so the list
  // follows the order of ticking, not the order on screen. Both branches build a new array, since
  // React skips an update that gets the same reference.
  const toggle = () =>
    setActiveOption(isChecked ? activeOption.filter((other) => other !== code) : [...activeOption, code]);
  return (
    <Pressable role="checkbox" aria-checked={isChecked} style={[common.row, styles.option]} onPress={toggle}>
      <Image source={isChecked ? darkSelected : darkUnselected} style={styles.box} />
      <Text style={[FontStyle.ParagraphSmall, common.grow]}>{description || 'Other'}</Text>
    </Pressable>
  );
}

function dismiss(): void {
  Navigation.switchToHomepage();
  MembershipEvent.dismissMembershipCancelReason();
}

/** Asks why the membership was cancelled. The cancellation stands, with or without an answer. */
export function MembershipCancelReasonModal({
  subscription_id,
}: {
  subscription_id?: string;
  route?: unknown;
}) {
  const { cancelReasons } = useModuleState('membership', ['cancelReasons']);
  const [codes, setCodes] = useState<ReasonCode[]>([]);
  const [text, setText] = useState('');
  const [isKeyboardShown, setKeyboardShown] = useState(false);
  const { bottom } = useSafeAreaInsets();
  const hasOther = codes.includes(ReasonCode.OTHER);
  // Whitespace alone counts as no text. The tip, the border and the disabled button all read this
  // flag, so they change together.
  const lacksText = hasOther && !text.trim();

  const type = (typed: string) => {
    setText(typed);
    // Blank input does not tick OTHER, and the hasOther check keeps the code from being added
    // twice. Clearing the box leaves OTHER ticked, so the text is then reported as required.
    if (typed.trim() && !hasOther) setCodes([...codes, ReasonCode.OTHER]);
  };
  const submit = () => {
    if (!subscription_id) return;
    // The event gets descriptions in the order of cancelReasons, whatever order they were ticked
    // in. A reason without a description is left out here, and OTHER is also reported through its
    // own flag.
    const described = cancelReasons.filter(({ code, description }) => description && codes.includes(code));
    MembershipEvent.submitMembershipCancelReason(
      described.map(({ description }) => description).join(','),
      hasOther,
    );
    // The typed text stays in state when OTHER is unticked, so null is sent in that case instead
    // of the leftover text. Otherwise the text goes out as typed, untrimmed.
    const cancel_reason = { codes, other_code_detail: hasOther ? text : null };
    dispatch(membershipAction.submitCancelReason({ subscription_id, cancel_reason }));
  };

  return (
    <Screen leftIconConfig={{ iconType: 'close', onPress: dismiss }}>
      <View style={[common.inset, styles.header]}>
        <Text role="heading" style={FontStyle.HeadingSmall}>
          Your Tolvik+ Membership has been canceled
        </Text>
        <Text style={FontStyle.ParagraphSmall}>Help us understand why you are canceling.</Text>
      </View>
      <KeyboardScrollView
        extraScrollHeight={200}
        onKeyboardShow={() => setKeyboardShown(true)}
        onKeyboardHide={() => setKeyboardShown(false)}
      >
        <View style={common.inset}>
          {cancelReasons.map((option) => (
            <ReasonOption key={option.code} option={option} activeOption={codes} setActiveOption={setCodes} />
          ))}
          <InputV2
            multiline
            showNumberLimit
            placeholder="Share details"
            maxLength={280}
            returnKeyType="done"
            submitBehavior="blurAndSubmit"
            value={text}
            tipText={lacksText ? 'Required' : undefined}
            tipTextDefaultColor={Color.Text.Warning}
            borderLineStyle={lacksText && styles.wrong}
            style={styles.input}
            innerTestID="other_reason_input"
            onChangeText={type}
          />
        </View>
      </KeyboardScrollView>
      {!isKeyboardShown && (
        <Button
          type="primary"
          innerTestID="submit_button"
          disabled={codes.length === 0 || lacksText}
          style={[styles.submit, { marginBottom: bottom || scale(32) }]}
          onPress={guarded(submit)}
        >
          SUBMIT
        </Button>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: { gap: scale(12), paddingBottom: scale(12) },
  option: { paddingVertical: scale(10) },
  box: { width: scale(24), height: scale(24) },
  input: { width: 'auto', marginTop: scale(4), marginLeft: scale(36) },
  wrong: { borderColor: Color.Border.InteractiveCritical },
  submit: { alignSelf: 'center', marginTop: scale(16) },
});
