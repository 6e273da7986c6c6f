import { StyleSheet } from 'react-native';
import { Text } from '@/component';
import { dispatch } from '@/framework';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { bundleDetailActions } from '../index';
import { getPresetRowStock } from '../rules/dishRow';
import { unitsOf } from '../rules/picks';
import type { ChoiceSectionProps } from './BundleOption';
import { DishRow } from './DishRow';
import { Section } from './Section';
import { useSection } from './useSection';

/** The dishes that come with the bundle: they can be customised, but not added or removed. */
export function BundlePresetView({ choice, index, state, host }: ChoiceSectionProps) {
  const { id: choiceId, name, values } = choice;
  const { bundleData, bundleSoldOut } = state;
  const section = useSection({ choiceId, index, host });
  const picks = unitsOf(state.finalSelectedItemOptions, choiceId);
  return (
    <Section
      {...{ section, name }}
      headerTestID="preset_arrow_on_bundle_detail_page"
      summary={<Text style={styles.names}>{values.map((dish) => dish.menu_item_name).join(', ')}</Text>}
    >
      {values.map((dish, at) => (
        <DishRow
          key={dish.id}
          {...{ dish, bundleData, bundleSoldOut }}
          isPreset
          stock={getPresetRowStock(dish)}
          pick={picks.find(({ choiceValueId }) => choiceValueId === dish.id)}
          isLast={at === values.length - 1}
          onOpen={(isCustomized) =>
            dispatch(
              bundleDetailActions.modifyChoiceItem({ item: dish, choiceId, isCustomized, isPreset: true }),
            )
          }
        />
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  names: { ...FontStyle.ParagraphSmall, paddingTop: scale(12), color: Color.Text.Subdued },
});
