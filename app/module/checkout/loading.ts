import { isIos } from '@/platform/os';
import { ImageCacheUtil } from '@/service/ImageCacheUtil';
import { CheckoutErrorHandle } from './CheckoutErrorHandle';
import { showZipCodeSheet } from './sheets';
import type { CheckoutDataRecord, CheckoutLoadOptions } from './type';

/** The order's live activity can only show images that are on the phone already. */
export function cacheLogos({ cart_restaurants }: CheckoutDataRecord): void {
  if (!isIos) return;
  for (const { small_logo_image_url, large_hero_image_URL } of cart_restaurants) {
    const url = small_logo_image_url || large_hero_image_URL;
    if (url) void ImageCacheUtil.downloadImage(url, '180x180', 'width');
  }
}

/** Opens the sheet for the first thing in a loaded summary that needs the customer. */
export function showFirstProblem(summary: CheckoutDataRecord, options: CheckoutLoadOptions): void {
  const { address, schedule_error_message_code } = summary;
  const hasScheduleError = !!schedule_error_message_code && !options.dismissScheduleError;
  const showScheduleError = () => CheckoutErrorHandle.checkScheduleError(summary);
  if (address?.id && !address.zip_code) {
    showZipCodeSheet(address.id, address.address_name, hasScheduleError ? showScheduleError : undefined);
  } else if (hasScheduleError) {
    showScheduleError();
  } else if (options.firstEnter && CheckoutErrorHandle.checkIngredientsError(summary)) {
    CheckoutErrorHandle.handleIngredientsError({ response: summary });
  }
}
