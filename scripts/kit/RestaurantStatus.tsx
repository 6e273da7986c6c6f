/*
 * Renders a restaurant's status banners, closing notices and category bars from fixed sample data,
 * grouped in named Sample cards. The dates are worked out from the current time, so the cards show
 * tomorrow or a day further ahead whenever the kit is opened. The one piece of state is the chosen
 * title, which each category bar keeps for itself.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button, ClosingHours, PausedForOrdersBanner, RestaurantStatusBanner, TouchNav } from '@/component';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

const DAY = 86_400_000;

/**
 * Moves ahead in steps of 24 hours, then sets the local hour and clears minutes, seconds and
 * milliseconds. setHours returns a number of milliseconds, hence the outer Date. On a Monday at
 * 20:15, inDays(1, 17) gives Tuesday at 17:00.
 */
const inDays = (days: number, hour: number) =>
  new Date(new Date(Date.now() + days * DAY).setHours(hour, 0, 0, 0));

/**
 * Computed once when the module loads, unlike the opening time in StatusCards, which is worked out
 * at each render.
 */
const tomorrowEvening = { start_time: inDays(1, 17), end_time: inDays(1, 21) };

/**
 * The weekday is a fixed word and does not follow the computed dates.
 */
const closedPoint = {
  tolvik_spot_info: {
    cutoff_time: inDays(2, 10),
    closed_for_orders: true,
    corporate_order_time_slot: tomorrowEvening,
    formatted_delivery_day_of_week: 'Friday',
  },
  show_opening_soon: false,
  next_open_time: null,
};

const StatusCards = () => (
  <>
    <Sample name="Status: open, with the page's own bar">
      <RestaurantStatusBanner
        status="OPEN"
        renderOtherBanner={
          <Button type="primary" style={styles.wide}>
            ADD TO CART
          </Button>
        }
      />
    </Sample>
    <Sample name="Status: closed, opens in three days">
      <RestaurantStatusBanner support_schedule_order status="CLOSED" openingTime={inDays(3, 17)} />
    </Sample>
    <Sample name="Status: paused">
      <RestaurantStatusBanner status="PAUSED_FOR_ORDER" />
    </Sample>
    <Sample name="Status: a marketplace menu of tomorrow">
      <RestaurantStatusBanner isMarketPlace status="OPEN" menuAvailableTime={tomorrowEvening} />
    </Sample>
    <Sample name="Status: an organisation's order window is over">
      <RestaurantStatusBanner status="OPEN" tolvikSpotInfo={closedPoint} />
    </Sample>
    <Sample name="The fixed card of a paused restaurant">
      <PausedForOrdersBanner />
    </Sample>
  </>
);

const menus = {
  short: ['Mains', 'Drinks'],
  long: [
    'Popular',
    'Small plates to share',
    'Wood-fired pizza',
    'Salads',
    'Pasta',
    'Sweet things',
    'Wine and beer',
  ],
};

/**
 * Titles serve as keys too, so they must be unique within one list.
 */
function CategoryBar({ titles, isMarketPlace }: { titles: string[]; isMarketPlace?: boolean }) {
  // Starts at the first title, then takes whatever the bar hands to scrollTo and gives it back as
  // navActive.
  const [active, setActive] = useState(titles[0]);
  return (
    <TouchNav
      list={titles.map((title) => ({ title, key: title }))}
      navActive={active}
      isMarketPlace={isMarketPlace}
      scrollTo={setActive}
      renderTab={({ title }) => title}
      navContainerStyle={isMarketPlace && styles.nearEdge}
      activeStyle={styles.mark}
      activeTextStyle={FontStyle.ParagraphXSmallMed}
    />
  );
}

export const RestaurantStatus = () => (
  <>
    <StatusCards />
    <Sample name="Closing hours: a countdown, a long notice">
      <ClosingHours title="12 min left to order from Pepper & Rye" style={styles.notice} />
      <ClosingHours title="Order by 10:30am at tomorrow for delivery to the north entrance of the office" />
    </Sample>
    <Sample isWide name="Category bars: long, of a marketplace, short">
      <CategoryBar titles={menus.long} />
      <CategoryBar isMarketPlace titles={menus.long} />
      <CategoryBar titles={menus.short} />
    </Sample>
  </>
);

const styles = StyleSheet.create({
  wide: { width: '100%' },
  notice: { marginBottom: scale(12) },
  nearEdge: { paddingLeft: scale(14) },
  mark: { height: scale(2), backgroundColor: CommonStyles.color.darkForestGreen },
});
