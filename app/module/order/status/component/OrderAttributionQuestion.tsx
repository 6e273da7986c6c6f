/*
 * Renders a checklist of answers, some with a text field, and sends the chosen ones to the
 * `ykOrderConfirm` module. Ticked names and typed texts live in two separate states. Each render
 * derives the selected records, the request's options and the button's state from them, so nothing
 * has to be kept in step by hand. Mounting reports the question as shown, and submitting or
 * closing dispatches a further action.
 */
import { useEffect, useState } from 'react';
import { Animated, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Button, CheckboxIcon, HopUpHeader, InputV2, testID, Text } from '@/component';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { useKeyboardSpace } from '@/component/Keyboard/useKeyboardSpace';
import { actionsOf, dispatch } from '@/framework';
import { useIsKeyboardShown } from '@/module/login';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { AttributionQuestionRecord, AttributionSelectorRecord } from '../type';

export interface OrderAttributionQuestionProps {
  orderId?: string;
  orderNumber?: string;
  attributionQuestion: AttributionQuestionRecord;
  /** Only the meal-kit order page asks this question. */
  isYK: true;
}

interface SelectorProps {
  selector: AttributionSelectorRecord;
  isSelected: boolean;
  text: string;
  onToggle: () => void;
  onType: (text: string) => void;
}

const actions = actionsOf('ykOrderConfirm');

/**
 * Decides two things that must agree: whether an answer shows a field, and whether its
 * `submitText` is a string or null.
 */
const takesText = ({ value_type }: AttributionSelectorRecord): boolean => value_type === 'INPUT';

/**
 * Holds no state of its own, so the parent decides what is ticked and typed. The tip appears once
 * the answer is ticked while its text is blank, and spaces alone count as blank.
 */
const Selector = ({ selector, isSelected, text, onToggle, onType }: SelectorProps) => (
  <View>
    <TouchableOpacity
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      style={styles.row}
      onPress={onToggle}
    >
      <CheckboxIcon selected={isSelected} />
      <Text style={styles.name}>{selector.name}</Text>
    </TouchableOpacity>
    {takesText(selector) && (
      <InputV2
        maxLength={60}
        placeholder={selector.prompt ?? ''}
        tipText={isSelected && !text.trim() ? 'Require' : ''}
        value={text}
        onChangeText={onType}
      />
    )}
  </View>
);

/** Asks a customer after the first order how they have heard of us. */
export function OrderAttributionQuestion({
  orderId = '',
  attributionQuestion,
}: OrderAttributionQuestionProps) {
  const [names, setNames] = useState<readonly string[]>([]);
  // Keyed by selector name. Unticking an answer leaves its text here, so ticking it again brings
  // the text back, while an unticked answer's text is never submitted.
  const [texts, setTexts] = useState<Readonly<Record<string, string>>>({});
  const isKeyboardShown = useIsKeyboardShown();
  const keyboardSpace = useKeyboardSpace();
  // The empty dependency list reports the question once per mount, not on each keystroke.
  useEffect(() => {
    dispatch(actions.markQuestionAfterFirstPlacePopup());
  }, []);

  // Filtering the question's own list keeps its order, whatever the order of ticking, and returns
  // the same objects, which the `includes(selector)` checks below depend on.
  const selected = attributionQuestion.selectors.filter(({ name }) => names.includes(name));
  const options = selected.map((selector) => ({
    choose: selector.name,
    submitText: takesText(selector) ? (texts[selector.name]?.trim() ?? '') : null,
  }));
  // A plain answer alone is enough. Once an answer with a field is ticked, some text is needed: a
  // plain answer plus a field holding "  " gives the submit texts null and "", so the button stays
  // disabled.
  const canSubmit = selected.some(takesText)
    ? options.some(({ submitText }) => submitText)
    : selected.length > 0;
  // Removing the name before adding it again keeps it from being listed twice, since typing calls
  // this with true for every change.
  const select = (name: string, isSelected: boolean) =>
    setNames([...names.filter((other) => other !== name), ...(isSelected ? [name] : [])]);
  const submit = () => dispatch(actions.commitQuestionAfterFirstPlace({ order_id: orderId, options }));

  return (
    <View {...testID('ORDER_ATTRIBUTION_HOPUP')} style={[sheetStyles.sheet, styles.sheet]}>
      <HopUpHeader onPress={() => dispatch(actions.dismissOrderAttributionQuestion())} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>
          How did you hear about Tolvik? Select all that apply
        </Text>
        {attributionQuestion.selectors.map((selector) => (
          <Selector
            key={selector.name}
            selector={selector}
            isSelected={selected.includes(selector)}
            text={texts[selector.name] ?? ''}
            onToggle={() => select(selector.name, !selected.includes(selector))}
            onType={(text) => {
              // Typing also ticks the answer, so a text can't be entered and then left out of the
              // options. Clearing the field doesn't untick it.
              setTexts({ ...texts, [selector.name]: text });
              select(selector.name, true);
            }}
          />
        ))}
      </ScrollView>
      {!isKeyboardShown && (
        <Button type="primary" disabled={!canSubmit} style={styles.submit} onPress={guarded(submit)}>
          SUBMIT
        </Button>
      )}
      <Animated.View style={{ height: keyboardSpace }} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: CommonStyles.modalMaxHeight },
  content: { paddingHorizontal: CommonStyles.padding, paddingBottom: scale(24) },
  title: { ...FontStyle.HeadingXSmall, marginBottom: scale(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), paddingVertical: scale(12) },
  name: { ...FontStyle.ParagraphSmall, flex: 1 },
  submit: { alignSelf: 'center', marginBottom: scale(34) },
});
