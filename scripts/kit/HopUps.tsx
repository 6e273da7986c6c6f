/*
 * Opens each kind of sheet and modal from a button of its own, and shows at the top which callback
 * ran last. The table of openers pairs a button's name with a call to Navigation; props for the
 * content come first, options for the modal after them. Callbacks lead back to one piece of state,
 * so what a hop-up reports can be read once it has gone. Entries without callbacks leave that line
 * as it was.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  ActionSheet,
  ActionSheetV2,
  Button,
  CenterModal,
  CommonErrorModal,
  HopUpHeader,
  SmallOrderModal,
  TipModal,
} from '@/component';
import { Navigation } from '@/service/Navigation';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * Long enough to wrap over many lines, to show how a layout copes with more text than usual.
 */
const longText =
  'The kitchen that cooks your dinner is busier than usual tonight. Your order may take up to twenty minutes longer than we first told you, and we are sorry for that.';

/**
 * The base props of most action sheets. Entries spread it first and then add their own, so a later
 * description replaces the one given here.
 */
const question = {
  title: 'Leave this restaurant?',
  description: 'Your cart holds dishes from another kitchen. They go when you start a new cart.',
  primaryText: 'START A NEW CART',
  secondaryText: 'KEEP MY CART',
};

export function HopUps() {
  // Holds the last callback alone: if a press on a button is followed by onDismiss, the line ends
  // up showing onDismiss. The same callback twice in a row changes nothing on screen.
  const [heard, setHeard] = useState('nothing yet');
  // Kept apart from the button handlers because these go to Navigation as options and not to the
  // content as props. The centred entries copy them and add centered.
  const options = { onDismiss: () => setHeard('onDismiss'), onClose: () => setHeard('onClose') };
  const handlers = {
    onPrimaryPress: () => setHeard('primary button'),
    onSecondaryPress: () => setHeard('secondary button'),
  };

  // The keys are the button's label, test ID and React key at once, so renaming one changes all
  // three. The functions are made anew on each render, but they use just the state setter, which
  // React keeps stable, so a hop-up that is already open can still report.
  const openers: Record<string, () => void> = {
    'Action sheet': () => Navigation.modalV2(ActionSheet, { ...question, ...handlers }, options),
    'Action sheet, one word': () => Navigation.modalV2(ActionSheet, { title: 'Done', primaryText: 'OK' }),
    'Action sheet, everything': () =>
      Navigation.modalV2(ActionSheet, {
        ...question,
        ...handlers,
        littleTitle: 'Busy kitchen',
        description: longText,
        secondaryDesc: longText,
        descriptionArray: [{ text: 'Ready by ' }, { type: 'black', text: '7:45 pm' }, { text: ' tonight.' }],
        primaryDisabled: true,
      }),
    'Action sheet, centred texts, no close': () =>
      Navigation.modalV2(ActionSheet, { ...question, isHiddenClose: true, isHorizontallyCentered: true }),
    'Action sheet in the middle': () =>
      Navigation.modalV3(ActionSheet, { ...question, ...handlers }, { ...options, centered: true }),
    'Centre modal': () =>
      Navigation.modalV3(
        CenterModal,
        { ...question, ...handlers, descriptionArray: [{ type: 'bold', text: 'This can’t be undone.' }] },
        { ...options, centered: true },
      ),
    'From the top': () => Navigation.modalV2(ActionSheet, { ...question, isFromTop: true }, options),
    'Without motion': () => Navigation.modalWithoutAnimated(ActionSheet, question, options),
    'Two, one over the other': () => {
      // The lower sheet gets the extra long text, so it is taller than the short one opened after
      // it.
      Navigation.modalV2(ActionSheet, { ...question, secondaryDesc: longText }, options);
      // Opened in the same press, second, to come over the first. Both share the same options, so
      // the line at the top cannot tell which of the two was closed.
      Navigation.modalV2(ActionSheet, { title: 'Done', primaryText: 'OK', transparent: true }, options);
    },
    'Action sheet V2': () =>
      Navigation.modalV2(ActionSheetV2, { title: 'Service fee', description: longText }, options),
    'Small order fee': () =>
      Navigation.modalV2(SmallOrderModal, {
        deliveryFee: 2.5,
        thresholdAmount: 15,
        eligible_membership_product: { waive_fees: ['SMALL_ORDER_DELIVERY_FEE'] },
      }),
    'Tip modal': () =>
      Navigation.modalV2(TipModal, {
        title: 'Add a tip',
        description: 'All of it goes to your courier.',
        showBorderTopRadius: true,
        style: styles.tip,
      }),
    'Error modal': () =>
      Navigation.modalV2(CommonErrorModal, {
        title: 'Card declined',
        description: longText,
        btnTitle: 'TRY ANOTHER CARD',
        onPress: () => setHeard('error button'),
      }),
  };

  return (
    <>
      <View style={styles.list}>
        <Text style={FontStyle.ParagraphXSmall}>Heard last: {heard}</Text>
        {Object.entries(openers).map(([name, open]) => (
          <Button key={name} innerTestID={name} type="outlined" style={styles.button} onPress={open}>
            {name}
          </Button>
        ))}
      </View>
      <Sample isWide name="The header bar of a hop-up of one's own">
        <HopUpHeader showBorder onPress={() => setHeard('hop-up header')} />
      </Sample>
    </>
  );
}

/**
 * "tip" is not used on this page itself but handed to TipModal as its style.
 */
const styles = StyleSheet.create({
  list: { gap: scale(12), marginBottom: scale(24) },
  button: { width: '100%' },
  tip: { paddingBottom: scale(40) },
});
