import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { Maybe } from '@/shared/format/Maybe';
import { BrandCategoryType } from '@/shared/vocabulary';

interface SpotScheduleError {
  isFullyBooked?: boolean;
  tolvikSpotBasicInfo?: Maybe<{
    corporate_client_id?: Maybe<string>;
    corporate_client_name?: Maybe<string>;
  }>;
  screenName?: string;
}

export class CartEvent {
  static readonly spotScheduleErrorMessageShown = harmless(
    'Error_Message_Shown',
    ({ isFullyBooked, tolvikSpotBasicInfo, screenName }: SpotScheduleError) =>
      EventCollectService.logCustomAction('Error_Message_Shown', {
        Error_Type: 'Tolvik Spot',
        Error_Name: isFullyBooked ? 'Capacity fully booked' : 'Spot not available',
        Spot_ID: tolvikSpotBasicInfo?.corporate_client_id ?? '',
        Spot_Name: tolvikSpotBasicInfo?.corporate_client_name ?? '',
        Screen_Name: screenName,
        Brand_Category: BrandCategoryType.TOLVIK_HDR,
      }),
  );
}
