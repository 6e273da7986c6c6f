import { memo } from 'react';
import { View, type ViewProps } from 'react-native';
import { testID, Text } from '@/component';
import { GFBannerSource } from '@/component/GFTipsBanner/GFBannerSource';
import { useModuleState } from '@/framework';
import { IDPSource } from '../../sources';
import type { MenuItemDetail } from '../../type';
import { AllTypesOfInformation, CookTime, FACT_FIELDS, getFacts } from './facts';
import { infoStyles, ItemTop } from './ItemTop';
import { DietBanner, Disclaimer, OOSIngredientItems } from './notices';

interface MealInfoSectionProps {
  mealData: MenuItemDetail;
  quantity: number;
  isAutoScroll: boolean;
  mealSectionOnLayout: ViewProps['onLayout'];
}

/** The top of a dish's page. */
export const MealInfoSection = memo(function MealInfoSection(props: MealInfoSectionProps) {
  const { mealData, quantity, isAutoScroll } = props;
  const state = useModuleState('meal', [...FACT_FIELDS, 'routeParams']);
  const rating = mealData.rating?.top_rating_text;

  return (
    <View onLayout={props.mealSectionOnLayout}>
      <ItemTop {...{ mealData, isAutoScroll }}>
        <Text {...testID('name_on_mdp')} role="heading" style={infoStyles.name}>
          {mealData.name}
        </Text>
        {!!rating && <Text style={infoStyles.rating}>{rating}</Text>}
        <CookTime time={mealData.preparation_time} />
        {!!mealData.long_description && (
          <Text {...testID('long_description_on_mdp')} style={infoStyles.description}>
            {mealData.long_description}
          </Text>
        )}
        {!state.itemSoldOut && <OOSIngredientItems items={mealData.oos_ingredient_items} />}
        <AllTypesOfInformation
          {...getFacts(mealData, quantity, state)}
          isFromBDP={state.routeParams?.source === IDPSource.BDP}
        />
        <DietBanner
          mealData={mealData}
          showGFTipsBanner={state.showGFTipsBanner}
          source={GFBannerSource.IDP}
        />
        <Disclaimer disclaimer_banner={mealData.disclaimer_banner} />
      </ItemTop>
    </View>
  );
});
