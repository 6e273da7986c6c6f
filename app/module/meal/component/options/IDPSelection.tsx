/*
 * Decides which of a dish's options appear on the screen and supplies the state they share. The
 * outer component turns its props into one context value; the inner one filters the options and
 * hands the scroll functions on to the special requests. Taps leave through setValues, and the
 * result comes back as selectedOptions.
 */
import { memo, useMemo } from 'react';
import { MenuItemCustomizeDrawerSetting } from '@/shared/vocabulary';
import { MealUtil } from '../../rules/MealUtil';
import { isPresetIngredient } from '../../rules/selection';
import type { MenuItemDetail, SelectedOptions } from '../../type';
import { IDPCustomizationContext, type Customization } from './context';
import { FeaturedOptions } from './FeaturedOptions';
import { SpecialOptions, type DrawerScrolling } from './SpecialOptions';

interface IDPCustomizationProps extends DrawerScrolling {
  mealData: MenuItemDetail;
  isBYOItem: boolean;
  needCustomizeBYOItem: boolean;
}

/** The options that are chosen on the screen itself. Ingredients of a preset or built dish are left to the editor. */
function IDPCustomization({ mealData, isBYOItem, needCustomizeBYOItem, ...drawer }: IDPCustomizationProps) {
  // For such a dish the special requests are left out too, not just the featured options.
  if (isBYOItem && !needCustomizeBYOItem) return null;
  const isPreset = mealData.has_preset_customizations;
  // The filter only bites on a preset dish; others keep every featured option. A missing list
  // counts as empty.
  const options = (mealData.featured_options ?? []).filter(
    (option) => !isPreset || !isPresetIngredient(option),
  );
  // A build-your-own dish gets its drawer expanded whatever its own setting says, and
  // isDefaultOpen makes the drawer ignore what it remembers.
  return (
    <>
      <FeaturedOptions options={options} />
      {!isPreset && !!mealData.special_requests?.length && (
        <SpecialOptions
          {...drawer}
          options={mealData.special_requests}
          isNormal={!isBYOItem}
          isDefaultOpen={isBYOItem}
          customize_drawer_setting={
            isBYOItem ? MenuItemCustomizeDrawerSetting.EXPANDED : mealData.customize_drawer_setting
          }
          hideBottomBorder={!needCustomizeBYOItem}
        />
      )}
    </>
  );
}

interface IDPSelectionProps
  extends IDPCustomizationProps, Pick<Customization, 'isClickedBtn' | 'quantity' | 'setNavOffset'> {
  selectedOptions: SelectedOptions;
  setValues: Customization['setCustomizationValue'];
}

/** Place it directly in the scroll content: its blocks report their positions in their parent. */
export const IDPSelection = memo(function IDPSelection(props: IDPSelectionProps) {
  const { isClickedBtn, quantity, setNavOffset, selectedOptions, setValues, ...blocks } = props;
  const { id, max_available_qty } = blocks.mealData;
  // Without the memo, each render would hand out a new object and render every reader of the
  // context again.
  const context = useMemo(
    () => ({
      isClickedBtn,
      quantity,
      setNavOffset,
      itemId: id,
      isSoldOut: MealUtil.isItemSoldOut(max_available_qty),
      selectedData: selectedOptions,
      setCustomizationValue: setValues,
    }),
    [isClickedBtn, quantity, setNavOffset, id, max_available_qty, selectedOptions, setValues],
  );
  return (
    <IDPCustomizationContext value={context}>
      <IDPCustomization {...blocks} />
    </IDPCustomizationContext>
  );
});
