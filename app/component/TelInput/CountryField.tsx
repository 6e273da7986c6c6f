import { useState, type RefObject } from 'react';
import { Modal, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { dismissKeyboard, isKeyboardShown } from '@/platform/native/keyboard';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded, PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CaretSmall } from '../icon/chevrons';
import { Field } from '../InputV2/Field';
import { InputTips } from '../InputV2/InputTips';
import { Label } from '../InputV2/Label';
import { Text } from '../Text/Text';
import { allCountries, type Country } from './countries';
import { CountryList, type CountryListProps } from './CountryList';

interface CountryFieldProps extends Pick<CountryListProps, 'changePhoneType'> {
  /** The list opens at this row, as wide as it is. */
  row: RefObject<View | null>;
  country: Country;
  errorText: string;
  style: StyleProp<ViewStyle>;
}

interface Place {
  left: number;
  top: number;
  width: number;
}

const keyboardLeavingTime = 350;
const listHeight = scale(300);
const gapAbove = scale(10);

/** Under the row, or above it where the window ends too soon. */
function placeList(left: number, top: number, width: number, height: number): Place {
  const hasRoomBelow = top + height + listHeight <= CommonStyles.height;
  return { left, width, top: hasRoomBelow ? top + height : Math.max(0, top - listHeight - gapAbove) };
}

export function CountryField({ row, country, errorText, style, changePhoneType }: CountryFieldProps) {
  const [place, setPlace] = useState<Place>();
  const close = () => setPlace(undefined);
  const open = () =>
    row.current?.measureInWindow((left, top, width, height) => setPlace(placeList(left, top, width, height)));
  const openWithoutKeyboard = () => {
    if (!isKeyboardShown()) return open();
    dismissKeyboard();
    setTimeout(open, keyboardLeavingTime);
  };

  return (
    <>
      <Pressable
        role="button"
        aria-label={`Country: ${country.countryName}, ${country.callingCode}`}
        aria-expanded={!!place}
        onPress={guarded(openWithoutKeyboard)}
      >
        <Field
          style={[styles.field, style]}
          label={<Label errorText={errorText}>Phone number</Label>}
          errorText={errorText}
          hasMessages
          messages={
            <View style={styles.message}>
              <InputTips errorText={errorText} />
            </View>
          }
        >
          <Text numberOfLines={1} style={styles.country}>
            {country.callingCode} ({country.countyCode})
          </Text>
          <CaretSmall color={errorText ? 'Icon.Critical' : 'Icon.Default'} />
        </Field>
      </Pressable>
      <Modal
        transparent
        statusBarTranslucent
        supportedOrientations={['portrait', 'landscape']}
        visible={!!place}
        onRequestClose={close}
      >
        <Pressable aria-label="Close" style={StyleSheet.absoluteFill} onPress={guarded(close)} />
        <View style={[styles.list, place]}>
          <CountryList
            data={allCountries()}
            countyCode={country.countyCode}
            changePhoneType={(countyCode) =>
              PreventDoublePress.onPress(() => {
                close();
                changePhoneType(countyCode);
              })
            }
          />
        </View>
      </Modal>
    </>
  );
}

const width = scale(144);

const styles = StyleSheet.create({
  field: { width },
  country: { ...FontStyle.ParagraphSmall, flex: 1 },
  message: { flexDirection: 'row', width: 2 * width, marginRight: -width },
  list: {
    ...CommonStyles.shadow,
    position: 'absolute',
    height: listHeight,
    borderRadius: scale(4),
    backgroundColor: Color.Background.Default,
  },
});
