import { ScrollView } from 'react-native';
import { Screen } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { actionsOf, dispatch, useLoadingStatus, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CUISINES, type CuisinesListParams } from '../type';
import { CuisineRows, rowStyles } from './rows';

/** Returns to the search screen below, which `clickCuisineItem` has set searching, or opens one with the cuisine. */
export function CuisinesList({ route }: { route: { params?: CuisinesListParams } }) {
  const { cuisineListData } = useModuleState('restaurantSearch', ['cuisineListData']);
  const isLoading = useLoadingStatus(CUISINES);
  const { clickCuisineItem, ...params } = route.params ?? {};
  const choose = (keyword: string, position: number) => {
    // A search screen above this list closes when it returns here, and leaves its callback in the parameters.
    const hasSearchBelow = Navigation.isInStack('RestaurantSearch');
    if (hasSearchBelow) clickCuisineItem?.(keyword, position);
    Navigation.switch('RestaurantSearch', { ...params, keyword });
  };

  return (
    <Screen titleConfig={{ title: 'CUISINES' }} showLine>
      {cuisineListData.length === 0 && !isLoading ? (
        <LoadError onRetry={() => dispatch(actionsOf('restaurantSearch').getCuisineList(params))} />
      ) : (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={rowStyles.list}>
          <CuisineRows cuisines={cuisineListData} onPress={choose} />
        </ScrollView>
      )}
    </Screen>
  );
}
