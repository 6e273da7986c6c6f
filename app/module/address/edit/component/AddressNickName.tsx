/*
 * Draws the nickname choices as a row in which pressing the chosen one takes it off again. The
 * mark follows the address passed in, so the parent has to feed the change back.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/component';
import type { AddressRecord } from '@/service/api/records/address';
import { ignoreSecondTap } from '@/shared/PreventDoublePress';
import { Nickname } from '@/shared/vocabulary';
import { nickNameFormat } from '../../common/type';
import { Choice } from './Choice';
import { fieldStyles } from './fieldStyles';

interface NicknameChoice {
  title: Nickname;
  index: number;
  name: string;
}

interface AddressNickNameProps {
  address: AddressRecord;
  style?: StyleProp<ViewStyle>;
  /** Null when the nickname is taken off again. */
  onChangeNickname: (choice: NicknameChoice | null) => void;
}

/**
 * The index is the position in the row: 0 for HOME and 1 for WORK.
 */
const choices: readonly NicknameChoice[] = [Nickname.HOME, Nickname.WORK].map((title, index) => ({
  title,
  index,
  name: nickNameFormat[title],
}));

export const AddressNickName = ({ address, style, onChangeNickname }: AddressNickNameProps) => (
  <View style={style}>
    <Text style={fieldStyles.heading}>NICKNAME</Text>
    <View role="radiogroup" style={fieldStyles.choices}>
      {choices.map((choice) => {
        // Without a nickname, neither choice is marked.
        const isChosen = choice.title === address.nickname;
        return (
          <Choice
            key={choice.title}
            isChosen={isChosen}
            innerTestID={`${choice.name}_nickname_on_checkout_page`}
            onPress={() => {
              // It would take the nickname off again.
              ignoreSecondTap();
              // With HOME chosen, pressing HOME sends null, while pressing WORK sends the WORK
              // choice directly.
              onChangeNickname(isChosen ? null : choice);
            }}
          >
            {choice.name}
          </Choice>
        );
      })}
    </View>
  </View>
);
