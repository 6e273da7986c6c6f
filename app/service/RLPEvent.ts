import { customEvent } from '@/analytics/customEvent';
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { Maybe } from '@/shared/format/Maybe';
import {
  BrandCategoryType,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import { SessionService } from './SessionService';
import { UserService } from './UserService';

/** The page on which the dining option was switched, as analytics names it. */
export const DiningOptionPageSource = {
  RLP: 'RLP',
  RDP: 'RDP',
  Cart: 'Cart',
  Waitlist: 'Waitlist Delivery RLP',
  Self_Service: 'Self Service',
} as const;
export type DiningOptionPageSource = (typeof DiningOptionPageSource)[keyof typeof DiningOptionPageSource];

/** The position of the block that offers restaurants outside an organisation's delivery point. */
export const RLPUpsellSource = {
  RLP: 0,
  Search: 1,
} as const;
export type RLPUpsellSource = (typeof RLPUpsellSource)[keyof typeof RLPUpsellSource];

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

type BannerPage = 'RLP' | 'RDP';

interface DiningOptionSwitch {
  diningOption: TolvikDiningOptionView;
  source: DiningOptionPageSource;
  /** Attributes of the place where the customer orders now. */
  [attribute: `HDR_${string}` | `Address_${string}`]: Maybe<string | number>;
}

interface ProductMarketing {
  Placement_Program: 'Signature' | 'Local';
  Placement_Type: 'Context_Onboarding' | 'Hop Up';
  Placement_Page: 'RLP' | 'RDP' | 'Cart';
  event: 'Viewed' | 'Clicked';
}

interface OrderedFrom {
  dining_option?: Maybe<TolvikDiningOptionView>;
  /** The order's own organisation, where it has one. */
  tolvikSpotId?: Maybe<string>;
  brand_category: Maybe<TolvikRestaurantBrandCategoryView>;
}

const noProgram = { Program_ID: 'null', Program_Name: 'null' };

const upsellScreens = new Map<RLPUpsellSource, string>([
  [RLPUpsellSource.RLP, 'Spot RLP'],
  [RLPUpsellSource.Search, 'Search Result Page'],
]);

export class RLPEvent {
  static readonly diningOptionSwitched = customEvent(
    'Dining_Option_Switched',
    ({ diningOption, source, ...place }: DiningOptionSwitch) => ({
      Brand_Category: BrandCategoryType.TOLVIK_HDR,
      Click_Source: 'Dining option toggle',
      Previous_Dining_Option: diningOption === PICKUP ? DELIVERY : PICKUP,
      New_Dining_Option: diningOption,
      Page_Source: source,
      ...place,
    }),
  );

  static readonly comingSoonEmailSubmitted = customEvent('Coming_Soon_Email_Submitted', (hdrId: string) => ({
    Brand_Category: BrandCategoryType.TOLVIK_HDR,
    Logged_In: UserService.isLogin,
    HDR_ID: hdrId,
    Page_Source: 'Coming Soon Page',
  }));

  static readonly scheduleBannerViewed = customEvent(
    'Product_Marketing_Viewed',
    (banner: { pageSource: BannerPage }) => RLPEvent.getScheduleEventCommonAttributes(banner),
  );

  static readonly logSignatureAndLocalIntroduceEvent = harmless(
    'Product_Marketing',
    ({ event, ...placement }: ProductMarketing) =>
      EventCollectService.logCustomAction(`Product_Marketing_${event}`, { ...placement, ...noProgram }),
  );

  static readonly chooseLocationClicked = customEvent(
    'Spot_Choose_Location_Clicked',
    (hdrId: string, hdrName: string, source: RLPUpsellSource) => ({
      HDR_ID: hdrId,
      HDR_Name: hdrName,
      Screen_Name: upsellScreens.get(source) ?? '',
    }),
  );

  static getScheduleEventCommonAttributes({ pageSource }: { pageSource: BannerPage }) {
    return {
      Placement_Page: pageSource,
      Placement_Program: 'Scheduling',
      Placement_Type: pageSource === 'RLP' ? 'Text Banner' : 'Hop Up',
      ...noProgram,
    };
  }

  static formatBusinessType(category: Maybe<TolvikRestaurantBrandCategoryView>): string {
    switch (category) {
      case null:
      case undefined:
        return '';
      case TolvikRestaurantBrandCategoryView.YARROWBY:
        return BrandCategoryType.YARROWBY;
      case TolvikRestaurantBrandCategoryView.TOLVIK_LOCAL:
        return BrandCategoryType.TOLVIK_LOCAL;
      default:
        return 'Tolvik';
    }
  }

  /** Whether the order goes to an organisation's delivery point, as nearly every commerce event tells it. */
  static getTolvikSpotAttributes({ dining_option, tolvikSpotId, brand_category }: OrderedFrom) {
    const isDelivery = (dining_option ?? DELIVERY) === DELIVERY;
    const id = tolvikSpotId || (isDelivery && SessionService.tolvikSpotId);
    return {
      Order_Business_Type: id ? 'Tolvik Spot' : RLPEvent.formatBusinessType(brand_category),
      Tolvik_Spot_ID: id || 'null',
    };
  }
}
