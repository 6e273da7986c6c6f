// A row opens a sheet that holds rows again, so the two stand in one file.
import { memo, useCallback, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button, CheckBox, testID } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import {
  CountType,
  MPItemOptionView$HybridMenuItemOptionSelectionType as SelectionType,
} from '@/shared/vocabulary';
import type { MPItemOptionValueView, MPItemOptionView } from '../../type';
import { MPIDPUtil } from '../MPIDPUtil';
import { recordOf, unitsOf } from '../selection';
import type { MPOptionSelection, OptionChange } from '../type';
import { MPIDPOptionItemInfoView, MPIDPOptionSectionView, MPIDPQuantity, optionStyles } from './optionParts';

/**
 * Names the sheet for tests in three places: the modal's page, its outer view and, as a suffix,
 * the close button.
 */
const SHEET_ID = 'MP_SUB_OPTION_HOPUP';

/**
 * What a list passes unchanged to its rows, apart from showLine, which the list uses for the group
 * and sets anew for each row.
 */
interface RowsProps {
  onOptionSelectionChange: (change: OptionChange) => void;
  showLine?: boolean;
  /** The rows stand in a sheet, whose backdrop a further sheet shares. */
  transparent?: boolean;
}

interface ValueProps extends RowsProps {
  item: MPItemOptionValueView;
  option: MPItemOptionView;
  /** Only its own group's picks, so that a change in another group doesn't render it again. */
  record: MPOptionSelection | undefined;
}

/**
 * The memo works only while the props keep their identity. That is why the handler is a constant
 * on the page and a useCallback in the sheet.
 */
const MPIDPOptionValueView = memo(function MPIDPOptionValueView(props: ValueProps) {
  const { item, option, record, onOptionSelectionChange, transparent } = props;
  const units = unitsOf(record, item);
  const isPicked = units.length > 0;
  const subOptions = item.sub_options ?? [];
  const hasSubOptions = subOptions.length > 0;
  // Several units of a value are shown and edited through the first one's sub-options. It is
  // undefined while nothing is picked, and the sheet then starts empty.
  const selectedOptions = units[0]?.subOptionSelection;
  // Base of the changes sent by this row. The sheet's callback adds the sub-options, and change
  // overrides selected when a unit is taken off.
  const pick = { option, optionValue: item, selected: true };

  const openSheet = () =>
    Navigation.modalV2(MPIDPModifyModal, {
      options: subOptions,
      selectedOptions,
      transparent,
      pageTestID: SHEET_ID,
      // modifySubSelection tells setOptionValues that the value was already picked when the sheet
      // was opened, so confirming concerns the existing pick and not a new one.
      callback: (subOptionSelection) =>
        onOptionSelectionChange({ ...pick, subOptionSelection, modifySubSelection: isPicked }),
    });
  // For presses on the row or the checkbox. The stepper calls the plain openSheet, as its plus
  // button has a guard already.
  const openSheetOnce = guarded(openSheet);
  // A value with sub-options can't be picked before the customer has seen them, so the first pick
  // goes through the sheet. Once it is picked, plus, minus and checkbox act directly, and the
  // sheet opens from the row. The minus exists only above 0, so it never reaches the sheet.
  const needsSheet = hasSubOptions && !isPicked;
  // Sends no sub-options. A second unit added with plus therefore leaves them to setOptionValues.
  const change = (selected: boolean) => onOptionSelectionChange({ ...pick, selected });

  return (
    <Pressable
      {...testID(`${item.name}_option_value_on_mk_idp`)}
      accessible={false}
      style={[optionStyles.row, props.showLine && optionStyles.ruled]}
      onPress={hasSubOptions ? openSheetOnce : undefined}
    >
      <MPIDPOptionItemInfoView
        name={item.name}
        formattedPrice={MPIDPUtil.showsPrice(option, record, item) ? item.formatted_price : null}
        selectedDescription={MPIDPUtil.getSelectionDescription(subOptions, selectedOptions)}
      />
      {option.selection_type === SelectionType.MULTIPLE ? (
        <MPIDPQuantity
          quantity={units.length}
          maxChoice={option.max_choices}
          innerTestID={item.name}
          changeQuantity={(direction) => (needsSheet ? openSheet() : change(direction === CountType.ADD))}
        />
      ) : (
        <CheckBox
          isFill
          fillColor={Color.Surface.Selected}
          selected={isPicked}
          innerTestID={item.name}
          onPress={needsSheet ? openSheetOnce : change}
        />
      )}
      {hasSubOptions && <Image source={Resources.icons.arrow.primaryRight} />}
    </Pressable>
  );
});

/**
 * Serves both the page, where the selection comes from the store, and a sheet, where it is the
 * sheet's own draft.
 */
interface GroupsProps extends RowsProps {
  options: readonly MPItemOptionView[];
  optionSelection: readonly MPOptionSelection[];
}

/**
 * Looks up the record of each group and gives the rows just that, which is what makes their memo
 * pay off. The last row of a group gets no line; the line under the group itself depends on the
 * caller.
 */
export const MPIDPOptionView = ({ options, optionSelection, showLine, ...rows }: GroupsProps) =>
  options.map((option) => (
    <View key={option.id} style={[optionStyles.section, showLine && optionStyles.ruled]}>
      <MPIDPOptionSectionView
        sectionName={option.name}
        sectionDescription={MPIDPUtil.getOptionSectionDescription(option)}
      />
      {option.option_values.map((item, index) => (
        <MPIDPOptionValueView
          key={item.id}
          {...{ ...rows, item, option }}
          record={recordOf(optionSelection, option)}
          showLine={index < option.option_values.length - 1}
        />
      ))}
    </View>
  ));

interface SheetProps {
  options: readonly MPItemOptionView[];
  /**
   * Undefined when the value isn't picked yet.
   */
  selectedOptions: MPOptionSelection[] | undefined;
  callback: (selection: MPOptionSelection[]) => void;
  /**
   * Not among the props that openSheet passes; it comes from the modal layer. Closing this way
   * never calls callback, so the draft is dropped.
   */
  onDismiss: () => void;
}

/** Edits a copy of what is picked under one value, and hands it back only when the customer confirms. */
function MPIDPModifyModal({ options, selectedOptions, callback, onDismiss }: SheetProps) {
  // Read once, when the sheet mounts. The starting array is the caller's own, so setOptionValues
  // must return a new one; changing it in place would leak unconfirmed edits.
  const [selection, setSelection] = useState(selectedOptions ?? []);
  // The updater form lets two quick changes build on each other instead of on the same old draft.
  // The empty dependency list keeps the function the same for the memoized rows.
  const applyChange = useCallback(
    (change: OptionChange) =>
      setSelection((optionSelection) => MPIDPUtil.setOptionValues({ ...change, optionSelection })),
    [],
  );
  // Affects just the button's label: "Done" appears when nothing is required and the draft is
  // empty, otherwise "Select". Whether the button works depends on validating.
  const isRequired = options.some(({ min_choices }) => min_choices > 0);
  const confirm = () => {
    Navigation.goBack();
    // For a sheet opened from another sheet, this ends in the outer sheet's applyChange. The picks
    // then join the outer draft and reach the store when the outermost sheet is confirmed.
    callback(selection);
  };

  return (
    <View {...testID(SHEET_ID)} style={[sheetStyles.sheet, styles.sheet]}>
      <CloseButton
        innerTestID={`close_button_on_${SHEET_ID}`}
        style={styles.close}
        onPress={guarded(onDismiss)}
      />
      <ScrollView>
        <MPIDPOptionView
          transparent
          options={options}
          optionSelection={selection}
          onOptionSelectionChange={applyChange}
        />
      </ScrollView>
      <View style={styles.footer}>
        <Button
          type="primary"
          disabled={MPIDPUtil.validating(options, selection)}
          style={styles.button}
          onPress={guarded(confirm)}
        >
          {isRequired || selection.length > 0 ? 'Select' : 'Done'}
        </Button>
      </View>
    </View>
  );
}

/**
 * The height limit leaves part of the page visible, and longer lists scroll inside the sheet. The
 * close button's negative bottom margin pulls the content up beside it, and zIndex keeps the
 * button on top.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: CommonStyles.height * 0.8 },
  close: {
    width: scale(36),
    height: scale(36),
    alignSelf: 'flex-end',
    marginTop: scale(12),
    marginRight: scale(18),
    marginBottom: scale(-12),
    zIndex: 1,
  },
  footer: { padding: CommonStyles.padding25, paddingTop: scale(12) },
  button: { width: '100%' },
});
