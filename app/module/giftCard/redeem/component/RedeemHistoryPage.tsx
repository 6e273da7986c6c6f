import { FlatList, StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { dispatch, useModuleState } from '@/framework';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { formatDateTime } from '@/shared/format/dateTime';
import { scale } from '@/shared/scale';
import { RedeemHistoryActions } from '../../actions';
import { GiftCardScreen } from '../../common/GiftCardScreen';
import { giftCardStyles as common } from '../../common/styles';
import { redeemHistoryModule } from '../RedeemHistoryModule';
import type { GiftCardHistoryRecord } from '../type';

const ROW_HEIGHT = scale(81);

const loadAgain = () => dispatch(RedeemHistoryActions.historyListRequest());

const RedeemHistoryItem = ({ entry, isLast }: { entry: GiftCardHistoryRecord; isLast: boolean }) => (
  <View style={[styles.row, !isLast && styles.ruled]}>
    <View style={styles.line}>
      <Text numberOfLines={1} style={styles.action}>
        {entry.action}
      </Text>
      <Text style={FontStyle.ParagraphSmallMed}>{entry.formatted_amount}</Text>
    </View>
    <Text style={styles.date}>{entry.action_date && formatDateTime(entry.action_date, 'mm/dd/yyyy')}</Text>
  </View>
);

function RedeemHistoryComponent() {
  const { list, hasLoadFailed } = useModuleState('redeemHistory', ['list', 'hasLoadFailed']);
  return (
    <GiftCardScreen title="Gift card history">
      <FlatList
        {...testID('gift_card_history_list')}
        data={list}
        renderItem={({ item, index }) => (
          <RedeemHistoryItem entry={item} isLast={index === list.length - 1} />
        )}
        getItemLayout={(_, index) => ({ index, length: ROW_HEIGHT, offset: index * ROW_HEIGHT })}
        initialNumToRender={30}
        ListEmptyComponent={hasLoadFailed ? <LoadError onRetry={loadAgain} /> : null}
        contentContainerStyle={common.inset}
        onEndReachedThreshold={0.3}
        onEndReached={() => dispatch(RedeemHistoryActions.onLoadMoreData())}
      />
    </GiftCardScreen>
  );
}

export const RedeemHistoryPage = redeemHistoryModule.attachLifecycle(RedeemHistoryComponent);

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, justifyContent: 'center' },
  ruled: { borderBottomWidth: 1, borderBottomColor: Color.Border.Default },
  line: { flexDirection: 'row', gap: scale(12) },
  action: { ...FontStyle.ParagraphSmallMed, flex: 1, textTransform: 'capitalize' },
  date: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
});
