import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { CircleCount, testID, Text } from '@/component';
import { HighLightItemDescription } from '@/component/Text/HighLightItemDescription';
import { dispatch } from '@/framework';
import { BundleUtil } from '@/module/meal';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { BundleEvent } from '../BundleEvent';
import { bundleDetailActions } from '../index';
import { getChoiceRowStock } from '../rules/dishRow';
import { unitsOf } from '../rules/picks';
import type { Choice, GroupedUnit, LoadedBundleState } from '../type';
import { BundleQuantity } from './BundleQuantity';
import { DishRow } from './DishRow';
import { Section } from './Section';
import { type SectionHost, useSection } from './useSection';

export interface ChoiceSectionProps {
  choice: Choice;
  index: number;
  state: LoadedBundleState;
  host: SectionHost;
}

function PickLine({ pick, choice }: { pick: GroupedUnit; choice: Choice }) {
  const { itemName, quantity, additionalPrice } = pick;
  const presets = choice.values
    .find(({ id }) => id === pick.choiceValueId)
    ?.preset_menu_item_options?.filter((option) => option.is_preset_customization);
  const description = BundleUtil.getOptionValuesDesc(pick, presets);
  return (
    <View style={styles.pick}>
      <View style={styles.pickTexts}>
        <View style={styles.pickName}>
          <Text style={styles.name}>{itemName}</Text>
          {quantity > 1 && <CircleCount num={quantity} innerTestID={itemName} />}
        </View>
        {!!description && (
          <HighLightItemDescription
            description={description}
            style={styles.description}
            boldStyle={FontStyle.ParagraphXSmallMed}
          />
        )}
      </View>
      {additionalPrice !== 0 && (
        <Text style={styles.surcharge}>{FormatUtil.formatPrice(quantity * additionalPrice)}</Text>
      )}
    </View>
  );
}

function Rows({ choice, state }: Pick<ChoiceSectionProps, 'choice' | 'state'>) {
  const { id: choiceId, values, max_choices } = choice;
  const { bundleData, bundleSoldOut, isRestaurantUnavailable } = state;
  const picks = unitsOf(state.finalSelectedItemOptions, choiceId);
  return values.map((dish, at) => {
    const stock = getChoiceRowStock(dish);
    return (
      <DishRow
        key={dish.id}
        {...{ dish, stock, bundleData, bundleSoldOut }}
        pick={picks.find(({ choiceValueId }) => choiceValueId === dish.id)}
        isLast={at === values.length - 1}
        stepper={
          <BundleQuantity
            menuItemName={dish.menu_item_name}
            num={dish.qty}
            max={choice.multiple_selection ? max_choices : 1}
            canAdd={!stock.isLimited && !bundleSoldOut && !isRestaurantUnavailable}
            onAdd={() => dispatch(bundleDetailActions.addChoiceItem(choiceId, max_choices, dish))}
            onReduce={() => dispatch(bundleDetailActions.reduceChoiceItem(choiceId, dish))}
          />
        }
        onOpen={(isCustomized) =>
          dispatch(
            bundleDetailActions.modifyChoiceItem({ item: dish, choiceId, isCustomized, isPreset: false }),
          )
        }
      />
    );
  });
}

/** A choice that the customer fills, one unit of a dish at a time. */
export function BundleOption({ choice, index, state, host }: ChoiceSectionProps) {
  const { id: choiceId, name } = choice;
  const section = useSection({ choiceId, index, host }, (isEdit) => {
    dispatch(bundleDetailActions.setIsEdit(isEdit));
    (isEdit ? BundleEvent.logClickEdit : BundleEvent.logClickChoice)(choice, state);
  });
  const isComplete = unitsOf(state.selectedItemOptions, choiceId).length >= Math.max(choice.min_choices, 1);
  const editLink = isComplete && !section.isOpen && (
    <TouchableOpacity
      {...testID(`${name}_bundle_choice_edit_button`)}
      accessibilityRole="button"
      hitSlop={scale(5)}
      onPress={guarded(section.edit)}
    >
      <Text style={FontStyle.InteractiveXSmallInline}>Edit</Text>
    </TouchableOpacity>
  );
  return (
    <Section
      {...{ section, name, editLink }}
      hint={
        <Text numberOfLines={1} style={[styles.hint, state.checkFailureId === choiceId && styles.failing]}>
          {choice.descriptor ?? ''}
        </Text>
      }
      summary={unitsOf(state.finalSelectedItemOptions, choiceId).map((pick) => (
        <PickLine key={pick.choiceValueId} {...{ pick, choice }} />
      ))}
    >
      <Rows {...{ choice, state }} />
    </Section>
  );
}

const styles = StyleSheet.create({
  hint: {
    ...FontStyle.ParagraphXSmall,
    flexGrow: 1,
    flexShrink: 0,
    textAlign: 'right',
    color: Color.Text.Subdued,
  },
  failing: { color: CommonStyles.color.red },
  pick: { flexDirection: 'row', gap: scale(12), paddingTop: scale(12) },
  pickTexts: { flex: 1, gap: scale(2) },
  pickName: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  name: { ...FontStyle.ParagraphSmall, flexShrink: 1 },
  description: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  surcharge: { ...FontStyle.ParagraphXSmall, marginTop: scale(2) },
});
