/*
 * Builds what the sheet and a bundle tell each other about a dish. On the way in, usage elsewhere
 * in the bundle is counted into the loaded item; on the way out, stock and chosen units become
 * actions. These take effect only when the caller dispatches them.
 */
import { actionsOf } from '@/framework';
import { BundleUtil } from '../rules/BundleUtil';
import type { BundleInfo, MealHopUpParams, MenuItemDetail, SelectedOptions } from '../type';

const bundleDetailActions = actionsOf('bundleDetail');

/** What the bundle's other dishes take counts against this one's stock. */
export const withBundleUsage = (
  data: MenuItemDetail,
  params: MealHopUpParams,
  selectedObj?: SelectedOptions,
) => BundleUtil.resetData({ data, params: { ...params.bundleInfo, selectedObj } });

/** `valueStock` is the stock by value id. */
export const updateBundleStock = (
  item: MenuItemDetail,
  valueStock: Record<string, number | null>,
  bundleInfo: BundleInfo | undefined,
) =>
  bundleDetailActions.updateQty(
    item.id,
    item.max_available_qty,
    item.usage_quantity_in_cart ?? 0,
    valueStock,
    bundleInfo?.isPreset,
  );

/**
 * Sends the selection as units for the slot `choiceId`.
 */
export const pickInBundle = (
  item: MenuItemDetail,
  selection: SelectedOptions,
  { choiceId, isPreset = false }: BundleInfo,
) => bundleDetailActions.setItemOptions(BundleUtil.getUnitOptions(selection), item.id, choiceId, isPreset);
