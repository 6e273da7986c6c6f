/*
 * Shows InputV2 in its variants: validated, multi-line, counted, decorated, read-only and driven
 * from outside. The field takes its text from its parent, so Kept supplies that state for most
 * samples, while LedByOwner holds the text itself and also steers the field through a ref.
 * Validators return an empty string for good input and the message otherwise.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button, InputV2, SearchIcon } from '@/component';
import type { InputV2Handle, InputV2Props } from '@/component/InputV2/InputV2';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * Shown for a length outside 8 to 25: 7 or 26 characters give this text, 8 and 25 give an empty
 * string.
 */
const passwordRule = 'Password must be 8 to 25 characters and include numbers and letters.';

/** Holds the text, as every parent of a field does. */
function Kept({ value: first = '', ...props }: InputV2Props) {
  // The value prop is just the starting text; a later change of it has no effect.
  const [value, setValue] = useState(first);
  // The order matters: a style in the props replaces the default one, while value and onChangeText
  // come after the spread, so a caller cannot override them.
  return <InputV2 style={styles.field} {...props} value={value} onChangeText={setValue} />;
}

function PasswordField() {
  // The field and the label of its suffix both follow this flag, so "Show" appears exactly while
  // the text is hidden.
  const [hidden, setHidden] = useState(true);
  return (
    <Kept
      innerTestID="password"
      label="PASSWORD"
      secureTextEntry={hidden}
      autoCapitalize="none"
      validator={(text) => (text.length < 8 || text.length > 25 ? passwordRule : '')}
      suffix={
        <Text role="button" style={FontStyle.InteractiveXSmall} onPress={() => setHidden(!hidden)}>
          {hidden ? 'Show' : 'Hide'}
        </Text>
      }
    />
  );
}

function LedByOwner() {
  // Null until the field is mounted, hence the optional calls. Clearing takes two steps because
  // the text lives in this component: the state is emptied here, and init is called on the field.
  const field = useRef<InputV2Handle>(null);
  const [value, setValue] = useState('');
  const clear = () => {
    setValue('');
    field.current?.init();
  };
  return (
    <>
      <InputV2
        ref={field}
        innerTestID="pin"
        style={styles.field}
        label="Gift card PIN"
        value={value}
        onChangeText={setValue}
        validator={(text) => (text ? '' : 'Enter the PIN of your card')}
      />
      <View style={styles.row}>
        <Button style={styles.small} size="small" type="outlined" onPress={() => field.current?.focus()}>
          Focus
        </Button>
        <Button
          style={styles.small}
          size="small"
          type="outlined"
          onPress={() => field.current?.error('This card is unknown')}
        >
          Show error
        </Button>
        <Button style={styles.small} size="small" type="outlined" onPress={clear}>
          Clear
        </Button>
      </View>
    </>
  );
}

/**
 * The name is trimmed before the check, so spaces alone count as missing. "Ring the second bell"
 * has exactly 20 characters, which puts that field at its limit from the start.
 */
export const TextFields = () => (
  <>
    <Sample name="Checked once it is left: name, e-mail in lower case, password">
      <Kept
        innerTestID="name"
        label="FIRST NAME"
        placeholder="Ada"
        autoCapitalize="words"
        validator={(text) => (text.trim() ? '' : 'Name required')}
      />
      <Kept
        innerTestID="email"
        type="email"
        label="Email"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        validator={(text) => (/^\S+@\S+\.\S+$/.test(text) ? '' : 'Invalid email')}
      />
      <PasswordField />
    </Sample>
    <Sample name="Several lines with a counter">
      <Kept
        innerTestID="details"
        label="Share details"
        placeholder="What should the kitchen know?"
        multiline
        maxLength={150}
        showNumberLimit
        style={styles.counted}
      />
      <Kept
        label="Full"
        value="Ring the second bell"
        maxLength={20}
        showNumberLimit
        tipText="Twenty letters at most, so that the courier can read them while riding"
      />
    </Sample>
    <Sample name="Without a label, with elements before and after the text">
      <Kept
        innerTestID="search"
        placeholder="Search dishes"
        prefix={<SearchIcon />}
        suffix={<Text style={FontStyle.ParagraphXXSmall}>12 hits</Text>}
      />
      <Kept label="Promo code" placeholder="Shown while typing" floatingLabel />
    </Sample>
    <Sample name="Read only">
      <InputV2 style={styles.field} label="Weekly delivery" value="Monday" editable={false} />
    </Sample>
    <Sample name="Led by its owner">
      <LedByOwner />
    </Sample>
  </>
);

/**
 * A counted field gets 36 below it instead of 20, not in addition, since its style replaces the
 * default.
 */
const styles = StyleSheet.create({
  field: { marginBottom: scale(20) },
  counted: { marginBottom: scale(36) },
  row: { flexDirection: 'row', gap: scale(12) },
  small: { width: scale(84) },
});
