/*
 * Builds the home page's column of sections from the `home` module's data, leaving out those whose
 * list has no entries. The greeting and the transactional part are drawn in the first pass; the
 * rest are handed to OneByOne, which reveals one more child per timer task and keeps a skeleton
 * below until all are in. Two flags in the data decide where the new and the local restaurants
 * stand. The last child reserves room for the floating bar, so its heights must agree with those
 * of the cart bar and the credit strip.
 */
import { Children, memo, type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { testID } from '@/component';
import { useToday } from '@/component/useToday';
import { useModuleState } from '@/framework';
import { CollectionsSection } from '@/module/collections';
import { scale } from '@/shared/scale';
import { ContentCardBanner } from '../braze/ContentCardBanner';
import { ContentCardLocation, ContentCardPage } from '../braze/type';
import { useHomePlace, useShowHomeCartBanner } from '../hooks';
import { hasEntries } from '../moduleRanks';
import { HomeCartBannerType, ModuleName } from '../type';
import { SectionsSkeleton } from './header/HomeSkeleton';
import { PersonalizedGreeting } from './header/PersonalizedGreeting';
import { Divider } from './Section';
import { AllergensHomeBanner } from './sections/AllergensHomeBanner';
import { ExploreLocalRestaurants } from './sections/ExploreLocalRestaurants';
import { FavoriteRestaurants } from './sections/FavoriteRestaurants';
import { FeaturedChefs } from './sections/FeaturedChefs';
import { ItemRecommendations } from './sections/ItemRecommendations';
import { NewRestaurant } from './sections/NewRestaurant';
import { OrderAgain } from './sections/OrderAgain';
import { RestaurantRecommendations } from './sections/RestaurantRecommendations';
import { Transactional } from './transactional/Transactional';
import { ProgramUpsell } from './upsell/ProgramUpsell';

/** Room for the bar or strip that floats over the end of the page. */
function EndSpace() {
  // The cart wins over the credit: with a cart the space is 60, otherwise 40 if there is credit of
  // at least 1, otherwise 0. A credit of 0.5 or a missing one gives 0, just as CreditBanner then
  // draws nothing.
  const hasCart = useShowHomeCartBanner() !== HomeCartBannerType.NULL;
  const { totalCredit } = useModuleState('credit', ['totalCredit']);
  const creditSpace = (totalCredit ?? 0) >= 1 ? 40 : 0;
  return <View {...testID('end_of_home_page')} style={{ height: scale(hasCart ? 60 : creditSpace) }} />;
}

/** Renders its children one by one, each in a task of its own: what stands above can be seen and pressed meanwhile. */
function OneByOne({ children }: { children: readonly ReactNode[] }) {
  // Counts the children already let through. It isn't set back when the data changes, so a reload
  // updates sections in place and the skeleton doesn't return.
  const [count, setCount] = useState(0);
  // Each run arms a single timer, and the new count starts the next run. An absent section is
  // still a child, holding `false` or the like, so it uses up a step too and the indexes stay the
  // same whatever the data holds.
  useEffect(() => {
    if (count === children.length) return undefined;
    const timer = setTimeout(() => setCount(count + 1), 0);
    // Stops a pending step when the page is unmounted or the effect runs anew.
    return () => clearTimeout(timer);
  }, [count, children.length]);
  return (
    <>
      {Children.map(children, (child, index) => index < count && child)}
      {count < children.length && <SectionsSkeleton />}
    </>
  );
}

/** The page's sections in their order. A newcomer gets the new and the local restaurants further down. */
export const HomeSections = memo(function HomeSections() {
  // With no props, the memo keeps a parent's render from reaching this component; it is drawn
  // again when its own state or one of its hooks changes. `data` may be missing, hence the
  // optional chaining throughout.
  const { data, showAllergensHomeBanner } = useModuleState('home', ['data', 'showAllergensHomeBanner']);
  const place = useHomePlace();
  useToday();
  // Set from the measured height of the lower block. That View is drawn even with nothing in it,
  // since its height of 0 is the signal for the banner above to add a bottom margin. The margin
  // lies outside the block, so it can't change the height being measured.
  const [isLowerBlockEmpty, setLowerBlockEmpty] = useState(false);
  // Made once and placed in one of two spots: second in the list, or at the end of the lower block
  // when `is_new_user` is set.
  const newRestaurants = hasEntries(data?.new_restaurants) && (
    <NewRestaurant restaurants={data.new_restaurants} place={place} />
  );
  // This one follows `has_completed_tolvik_hdr_orders`, not `is_new_user`. Someone who isn't new
  // but lacks such orders sees the new restaurants near the top and the local ones in the lower
  // block.
  const localRestaurants = hasEntries(data?.explore_local_restaurants) && (
    <ExploreLocalRestaurants restaurants={data.explore_local_restaurants} place={place} />
  );

  return (
    <>
      <PersonalizedGreeting />
      <Transactional />
      <OneByOne>
        {hasEntries(data?.completed_orders) && <OrderAgain orders={data.completed_orders} />}
        {!data?.is_new_user && newRestaurants}
        {hasEntries(data?.go_tos_items) && (
          <ItemRecommendations
            title={ModuleName.GO_TOS}
            items={data.go_tos_items}
            place={place}
            hasDivider={!hasEntries(data.favorite_restaurants)}
          />
        )}
        {hasEntries(data?.recommended_restaurants) && (
          <RestaurantRecommendations restaurants={data.recommended_restaurants} place={place} />
        )}
        {hasEntries(data?.favorite_restaurants) && (
          <FavoriteRestaurants favorites={data.favorite_restaurants} place={place} />
        )}
        {hasEntries(data?.recommended_items) && (
          <ItemRecommendations
            title={ModuleName.RECOMMENDED_FOR_YOU}
            items={data.recommended_items}
            place={place}
            hasDivider
            eventId={data.recommended_item_event_id}
          />
        )}
        {data?.has_completed_tolvik_hdr_orders && localRestaurants}
        {data?.featured_collection_section && (
          <CollectionsSection section={data.featured_collection_section} />
        )}
        <ContentCardBanner
          page={ContentCardPage.HOME}
          location={ContentCardLocation.BOTTOM}
          style={{ marginTop: scale(24), marginBottom: isLowerBlockEmpty ? 24 : 0 }}
        />
        <View onLayout={({ nativeEvent: { layout } }) => setLowerBlockEmpty(layout.height === 0)}>
          {hasEntries(data?.chefs) && <FeaturedChefs chefs={data.chefs} place={place} />}
          {!data?.has_completed_tolvik_hdr_orders && localRestaurants}
          {data?.is_new_user && newRestaurants && (
            <>
              <Divider />
              {newRestaurants}
            </>
          )}
          <ProgramUpsell />
        </View>
        {showAllergensHomeBanner && <AllergensHomeBanner />}
        <EndSpace />
      </OneByOne>
    </>
  );
});
