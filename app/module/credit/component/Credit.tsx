import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Screen, testID, Text } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { TabLabels } from '@/component/TabLabels/TabLabels';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { dispatch, useLoadingStatus, useModuleState } from '@/framework';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { SearchCreditHistoryRequest$CreditCategory as CreditCategory } from '@/shared/vocabulary';
import { creditModule } from '../CreditModule';
import { creditAction } from '../index';
import { CREDIT_HISTORY_LOADING, type CreditHistoryRecord } from '../type';
import { CreditItem } from './CreditItem';

const TABS = [
  { key: CreditCategory.ACTIVE, label: 'Credit History' },
  { key: CreditCategory.EXPIRED, label: 'Expired credits' },
];

const refresh = () => dispatch(creditAction.refreshList());

const changeTab = (category: CreditCategory) =>
  PreventDoublePress.onPress(() => dispatch(creditAction.changeCreditCategory(category)));

const Balance = ({ amount }: { amount: string }) => (
  <View style={styles.balance}>
    <View style={styles.box}>
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id="credit" x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={Color.Surface.Highlight} />
            <Stop offset="1" stopColor={Color.Interactive.Default} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#credit)" />
      </Svg>
      <Text {...testID('total_credit_on_credit_page')} style={styles.amount}>
        {amount}
      </Text>
    </View>
    <Text style={styles.hint}>Your credit will be automatically</Text>
    <Text style={styles.hint}>applied to your next order</Text>
  </View>
);

function History() {
  const { creditList, creditCategory, pageNum, totalPage } = useModuleState('credit', [
    'creditList',
    'creditCategory',
    'pageNum',
    'totalPage',
  ]);
  const isLoading = useLoadingStatus(CREDIT_HISTORY_LOADING);
  const list = useRef<FlatList<CreditHistoryRecord>>(null);
  useDeviceEvent(EventKeysConfig.CREDIT_SCROLL_TO_TOP, () =>
    list.current?.scrollToOffset({ offset: 0, animated: true }),
  );
  const hasMore = pageNum < totalPage;
  const loadMore = () => {
    if (!isLoading && creditList.length > 0 && hasMore) dispatch(creditAction.getList({}));
  };

  return (
    <FlatList
      ref={list}
      data={creditList}
      keyExtractor={(entry) => entry.customer_credit_track_id}
      renderItem={({ item }) => (
        <CreditItem entry={item} isExpired={creditCategory === CreditCategory.EXPIRED} />
      )}
      showsVerticalScrollIndicator={false}
      refreshControl={<PullToRefresh refreshing={isLoading} onRefresh={refresh} />}
      onEndReachedThreshold={0.3}
      onEndReached={loadMore}
      ListFooterComponent={hasMore ? <Text style={styles.fetching}>FETCHING...</Text> : undefined}
      contentContainerStyle={styles.list}
    />
  );
}

function CreditPage() {
  const { formattedTotalCredit, hasLoadFailed, showSwitchTab, creditCategory } = useModuleState('credit', [
    'formattedTotalCredit',
    'hasLoadFailed',
    'showSwitchTab',
    'creditCategory',
  ]);
  return (
    <Screen pageTestID="CREDIT_PAGE" headerType="LIGHT" titleConfig={{ title: 'CREDIT' }}>
      {!!formattedTotalCredit && (
        <>
          <Balance amount={formattedTotalCredit} />
          {showSwitchTab && <TabLabels tabs={TABS} selected={creditCategory} onPress={changeTab} />}
          {!hasLoadFailed && <History />}
        </>
      )}
      {hasLoadFailed && <LoadError onRetry={refresh} />}
    </Screen>
  );
}

export const Credit = creditModule.attachLifecycle(CreditPage);

const styles = StyleSheet.create({
  balance: { paddingHorizontal: CommonStyles.padding, paddingVertical: scale(16) },
  box: {
    height: scale(104),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: scale(16),
    overflow: 'hidden',
    borderRadius: scale(12),
  },
  amount: { ...FontStyle.HeadingXLarge, color: Color.Text.OnInteractive },
  hint: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued, textAlign: 'center' },
  list: { paddingBottom: scale(32) },
  fetching: { ...FontStyle.EyebrowSmall, paddingVertical: scale(20), textAlign: 'center' },
});
