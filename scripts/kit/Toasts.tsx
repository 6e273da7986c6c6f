/*
 * Offers buttons that raise three kinds of toast: plain ones and quib ones through Navigation, and
 * in-page ones through device events. Tables map a button's label to what it shows, and Choices
 * turns such a table into buttons. The in-page messages reach the QuibToastInPage at the bottom
 * because the event name and its routeName are the same constant. Closing reports from the short
 * plain toasts and the in-page ones end up in the "Heard" line.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import {
  AddQuibToastRoutePage,
  QuibToastInPageType,
  type QuibMessage,
} from '@/component/QuibToastInPage/messages';
import { QuibToastInPage } from '@/component/QuibToastInPage/QuibToastInPage';
import { ToastType } from '@/component/Toast/ToastType';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import type { QuibToastOptions } from '@/service/navigation/overlays';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

const longText =
  'Two of your dishes are no longer served tonight, and a third one has changed its price. Please look through your cart once more.';

/**
 * The keys become button labels. Text is either a string or a list of parts, as in SUCCESS, where
 * just the code is bold. The NORMAL entries pass no type and leave that choice to the service.
 */
const quibToasts: Record<string, QuibToastOptions> = {
  'FADEOUT until tapped': { type: 'FADEOUT', text: 'Only 2 left!' },
  'FADEOUT for 3 s': { type: 'FADEOUT', delay: 3000, text: longText },
  SUCCESS: { type: 'SUCCESS', text: [{ text: 'WELCOME5', type: 'bold' }, { text: ' is in your cart.' }] },
  NORMAL: { text: 'OK' },
  'NORMAL until tapped, long': { text: longText, delay: 0, cancelButtonIsCenterY: true },
  DARK_NORMAL: { type: 'DARK_NORMAL', title: 'Filter reset', text: 'All restaurants are shown again.' },
  'Closes on a tap anywhere': { type: 'FADEOUT', text: 'Sold out', viewClick: () => undefined },
};

/**
 * The id also names the message in the "Heard" line, so distinct ids keep the reports apart.
 */
const inPage: Record<string, QuibMessage> = {
  Caution: { id: 'stock', text: 'Only 2 left!' },
  'Success, above': {
    id: 'promo',
    text: 'Your code is added.',
    type: QuibToastInPageType.Success,
    zIndex: 1,
  },
  'No icon, long, stays': { id: 'long', text: longText, type: QuibToastInPageType.Null, duration: 0 },
};

/**
 * Button label to the action run on a press.
 */
interface ChoicesProps {
  choices: Record<string, () => void>;
}

const Choices = ({ choices }: ChoicesProps) => (
  <View style={styles.choices}>
    {Object.entries(choices).map(([name, onPress]) => (
      <Button
        key={name}
        type="outlined"
        size="small"
        textTransform="none"
        style={styles.button}
        onPress={onPress}
      >
        {name}
      </Button>
    ))}
  </View>
);

/**
 * Wraps each value in a function, so nothing is shown until a button is pressed: { NORMAL: options
 * } becomes { NORMAL: () => act(options) }. The comma after Value keeps the type parameter from
 * being read as JSX in a .tsx file.
 */
const mapValues = <Value,>(table: Record<string, Value>, act: (value: Value) => void) =>
  Object.fromEntries(Object.entries(table).map(([name, value]) => [name, () => act(value)]));

export function Toasts() {
  // Holds the latest report alone; a new one replaces it.
  const [heard, setHeard] = useState('nothing yet');
  const toasts = Object.fromEntries(
    Object.values(ToastType).flatMap((type) => [
      [type, () => Navigation.message('Saved', type, 2000, undefined, () => setHeard(`${type} has gone`))],
      [`${type}, long`, () => Navigation.message(longText, type)],
    ]),
  );
  // Each press emits a fresh copy, so the shared table stays unchanged.
  const addMessage = (message: QuibMessage) =>
    DeviceEvents.emit(AddQuibToastRoutePage.CART, {
      ...message,
      // Set after the spread, so it would replace an onClose of the message. For "stock" the line
      // reads "stock closed itself" when the flag is true, else "stock closed".
      onClose: (byItself) => setHeard(`${message.id} closed${byItself ? ' itself' : ''}`),
    });

  return (
    <>
      <Text style={[FontStyle.ParagraphXSmall, styles.heard]}>Heard: {heard}</Text>
      <Sample name="Toast">
        <Choices choices={toasts} />
      </Sample>
      <Sample name="Quib toast">
        <Choices choices={mapValues(quibToasts, (options) => Navigation.quibMessage(options))} />
        <Button style={styles.button} onPress={() => Navigation.quibMessageHide()}>
          Hide what stays
        </Button>
      </Sample>
      <Sample name="In-page toast">
        <Choices choices={mapValues(inPage, addMessage)} />
        <Button
          style={styles.button}
          onPress={() => DeviceEvents.emit(`${AddQuibToastRoutePage.CART}_CLEAR`)}
        >
          Clear
        </Button>
      </Sample>
      <Sample isWide name="The page to which they belong">
        <View style={styles.page}>
          <QuibToastInPage routeName={AddQuibToastRoutePage.CART} style={styles.pageTop} />
        </View>
      </Sample>
    </>
  );
}

/**
 * The page has a fixed height and clips its content, so a toast cannot be drawn over the samples
 * around it.
 */
const styles = StyleSheet.create({
  heard: { marginBottom: scale(12) },
  choices: { gap: scale(8) },
  button: { width: '100%' },
  page: { height: scale(140), overflow: 'hidden' },
  pageTop: { top: scale(8) },
});
