/*
 * Lists the charges and refunds of one subscription, page by page. The component asks for pages
 * through getBillingHistory and reads the result back from the module state, so it holds no rows
 * of its own. Opening the page, pulling to refresh and retrying all load page 0, and reaching the
 * end of the list loads the next one. The loading status drives the refresh spinner and also holds
 * back further pages.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useCallback, useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Screen, testID, Text } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { dispatch, useLoadingStatus, useModuleState } from '@/framework';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { monthName } from '@/shared/format/calendar';
import { formatDateTime } from '@/shared/format/dateTime';
import { scale } from '@/shared/scale';
import { SearchMembershipBillingResponse$BillingStatus } from '@/shared/vocabulary';
import { membershipAction } from '../actions';
import { GET_MEMBERSHIP_BILLING, type MembershipBillingRecord } from '../type';
import { membershipStyles as common } from './styles';

/**
 * Has to be the same for all requests of a list, because page_index counts in steps of this size;
 * mixed sizes would repeat or skip bills.
 */
const PAGE_SIZE = 20;

function BillingItem({
  data: { status, paid_time, formatted_price, payment_info },
}: {
  data: MembershipBillingRecord;
}) {
  // Any status other than PAID is labelled REFUND. A paid row names the month of payment, and a
  // missing paid_time leaves the month and the date blank.
  const isPaid = status === SearchMembershipBillingResponse$BillingStatus.PAID;
  return (
    <View style={[common.row, styles.item]}>
      <View style={common.grow}>
        <Text style={FontStyle.ParagraphSmallMed}>
          {isPaid ? <>Tolvik+ {paid_time && monthName(paid_time, true)}</> : 'REFUND'}
        </Text>
        <Text style={styles.detail}>{paid_time && formatDateTime(paid_time, 'm/d/yyyy')}</Text>
      </View>
      <View style={styles.amount}>
        <Text style={FontStyle.ParagraphSmallMed}>{formatted_price}</Text>
        <Text style={styles.detail}>{payment_info}</Text>
      </View>
    </View>
  );
}

const Divider = () => <View style={CommonStyles.dividerStyle} />;

/**
 * The row keys begin with the index, so two bills with the same paid_time, or with none, still get
 * different keys.
 */
export function MembershipBilling({ route }: StackScreenProps<RouteParams, 'MembershipBilling'>) {
  const { subscription_id } = route.params;
  // The error with its retry appears just when the list has no rows. If a later page fails while
  // rows are present, they stay and no error is drawn in the list.
  const { billingData, failedLoads } = useModuleState('membership', ['billingData', 'failedLoads']);
  const isLoading = useLoadingStatus(GET_MEMBERSHIP_BILLING);

  // Keeps its identity until subscription_id changes. The effect below depends on it, so a new
  // function on each render would request page 0 again and again.
  const load = useCallback(
    (page_index: number) => {
      dispatch(membershipAction.getBillingHistory({ page_index, page_size: PAGE_SIZE, subscription_id }));
    },
    [subscription_id],
  );
  // Runs on mount and once more when another subscription is shown, starting from the first page.
  useEffect(() => load(0), [load]);
  const loadMore = () => {
    // The list can report its end several times. Without the loading check the same page would be
    // requested twice, and before the first result there is no page to count from.
    if (!billingData || isLoading) return;
    // Pages count from 0, so the last index is total_page - 1. With total_page 3, page 1 leads to
    // a load of page 2, and after page 2 the next index 3 fails the test and loading stops.
    const next = billingData.page_index + 1;
    if (next < billingData.total_page) load(next);
  };

  const { forestGreen } = CommonStyles.color;
  return (
    <Screen
      headerType="LIGHT"
      titleConfig={{ title: 'TOLVIK+ BILLING' }}
      leftIconConfig={{ iconColorType: 'black' }}
    >
      <FlatList
        {...testID('membership_billing_list')}
        data={billingData?.membership_billings}
        renderItem={({ item }) => <BillingItem data={item} />}
        keyExtractor={({ paid_time }, index) => `${index}-${paid_time?.getTime()}`}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={failedLoads.bills ? <LoadError onRetry={() => load(0)} /> : null}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[common.inset, styles.list]}
        refreshControl={
          <PullToRefresh
            refreshing={isLoading}
            tintColor={forestGreen}
            colors={[forestGreen]}
            onRefresh={() => load(0)}
          />
        }
        onEndReachedThreshold={0.3}
        onEndReached={loadMore}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: scale(20) },
  item: { height: scale(80) },
  amount: { alignItems: 'flex-end' },
  detail: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
});
