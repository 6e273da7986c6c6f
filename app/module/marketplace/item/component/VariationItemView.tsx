/*
 * Lists an item's variations as rows of which one can be selected. The choice lives in the 'mpIDP'
 * state: a press dispatches it, and the rows are drawn again from the stored variation. Nothing is
 * drawn for fewer than two variations, as there is no choice to make.
 */
import { Pressable, View } from 'react-native';
import { CheckBox, testID } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { Color } from '@/shared/Color';
import { mpIDPActions } from '../../index';
import type { MPItemVariationView } from '../../type';
import { MPIDPOptionItemInfoView, MPIDPOptionSectionView, optionStyles } from './optionParts';

interface VariationProps {
  item: MPItemVariationView;
  selected: boolean;
  showLine: boolean;
}

function MPIDPVariationValueView({ item, selected, showLine }: VariationProps) {
  // Pressing the selected row sends null and clears the choice; pressing another replaces it. The
  // row and its checkbox share this handler so that both act alike.
  const toggle = () => dispatch(mpIDPActions.setVariationSelection(selected ? null : item));
  return (
    <Pressable
      {...testID(`${item.name}_variation_on_mk_idp`)}
      accessible={false}
      style={[optionStyles.row, showLine && optionStyles.ruled]}
      onPress={toggle}
    >
      <MPIDPOptionItemInfoView
        name={item.name}
        formattedPrice={item.price > 0 ? item.formatted_price : null}
      />
      <CheckBox
        isFill
        fillColor={Color.Surface.Selected}
        selected={selected}
        innerTestID={item.name}
        onPress={toggle}
      />
    </Pressable>
  );
}

export function VariationItemView() {
  // Rows are matched to the stored variation by id, not by object, so the mark survives a reload
  // that brings new objects with the same ids.
  const { response, variationSelection } = useModuleState('mpIDP', ['response', 'variationSelection']);
  const variations = response?.variations;
  if (!variations || variations.length < 2) return null;
  return (
    <View style={[optionStyles.section, optionStyles.ruled]}>
      <MPIDPOptionSectionView sectionName="MAKE A SELECTION" sectionDescription="Required - Select 1" />
      {variations.map((item, index) => (
        <MPIDPVariationValueView
          key={item.id}
          item={item}
          selected={item.id === variationSelection?.id}
          showLine={index < variations.length - 1}
        />
      ))}
    </View>
  );
}
