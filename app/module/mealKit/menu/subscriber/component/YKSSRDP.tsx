import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonCartBanner } from '@/component';
import { ScreenStatusBar } from '@/component/Screen/ScreenStatusBar';
import { dispatch, useLoadingStatus, useStoreState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { TabParams } from '@/service/navigation/TabsType';
import { Color } from '@/shared/Color';
import { YKSSRDPActions } from '../../../common/actions';
import { buildCartData, getActivePeriodDetail, isEditable } from '../../../common/periods';
import { YKIDPPageSource } from '../../../common/sources';
import type { YKPeriodItemRecord } from '../../../common/type';
import { YKRDPUtil } from '../../../common/YKRDPUtil';
import { MenuList } from '../../component/MenuList';
import { MenuSkeleton } from '../../component/MenuSkeleton';
import { type MenuScroll, useYKSSRDPScroll, YKRDPAttributeContext } from '../../hooks';
import { YK_SS_RDP_LOADING, type YKSSRDPState } from '../../type';
import { YKRDPEvent } from '../../YKRDPEvent';
import { ykSSRdpModule } from '../YKSSRDPModule';
import { YKRDPSASHeader } from './YKRDPSASHeader';
import { YKSSVariableHeader } from './YKSSVariableHeader';

function YKSSCartBanner({ items, isUpdate }: { items: readonly YKPeriodItemRecord[]; isUpdate: boolean }) {
  const { count, subtotal } = buildCartData(items);
  return count > 0 ? (
    <CommonCartBanner
      title={isUpdate ? 'CONFIRM UPDATES' : 'VIEW ORDER'}
      subtitle={isUpdate ? 'Unsaved changes' : 'Yarrowby'}
      itemCount={count}
      formattedSubtotal={`$${subtotal.toFixed(2)}`}
      onPress={() => Navigation.switch('YKManageOrder')}
    />
  ) : null;
}

function Week({ state, scroll }: { state: YKSSRDPState; scroll: MenuScroll }) {
  const { activeCycleId, modifiedPeriodDetail, targetOriginalPeriodDetail: targetPeriodDetail } = state;
  const week = getActivePeriodDetail({ activeCycleId, targetPeriodDetail, modifiedPeriodDetail });
  const items = week?.period_items ?? [];
  const isUpdate = !!activeCycleId && activeCycleId in modifiedPeriodDetail;
  const canEdit = isEditable(week);
  return (
    <>
      <MenuList
        rows={canEdit ? state.listData : null}
        listCycleId={state.listCycleId}
        scroll={scroll}
        cards={{
          activeCycleId,
          pageSource: YKIDPPageSource.SS_RDP,
          cartProgram: 'SUBSCRIBE_AND_SAVE',
          deliveryDate: null,
        }}
        getQuantity={(product) => YKRDPUtil.getSSProductItemQuantityInCart({ items, product })}
        header={
          <YKRDPSASHeader
            listPeriod={state.listPeriod}
            periodDetail={week}
            activeCycleId={activeCycleId}
            discount={state.menuData?.subscribe_and_save_discount}
            isUpdate={isUpdate}
            handleJumpLink={scroll.jumpLink}
            setHeaderHeight={scroll.setHeaderHeight}
          />
        }
        hasCartBanner={canEdit && items.length > 0}
        onRefresh={() => dispatch(YKSSRDPActions.onRefresh())}
      />
      <YKSSVariableHeader state={state} scroll={scroll} />
      {scroll.opacity === 1 && canEdit && <YKSSCartBanner items={items} isUpdate={isUpdate} />}
    </>
  );
}

function YKSSRDPComponent() {
  const state = useStoreState('ykSSRdp');
  const { listPeriod, activeCycleId, listData } = state;
  const { params } = useRoute<RouteProp<TabParams>>();
  const isLoading = useLoadingStatus(YK_SS_RDP_LOADING);
  const context = useMemo(() => {
    const menu = { listPeriod, activeCycleId, pageSource: params?.pageSource };
    return { commonAttributes: YKRDPEvent.getSubscribedCommonAttributes(menu) };
  }, [listPeriod, activeCycleId, params]);
  const scroll = useYKSSRDPScroll({ listData, ...context });

  return (
    <YKRDPAttributeContext value={context}>
      <View style={styles.page}>
        <ScreenStatusBar />
        {isLoading ? <MenuSkeleton page="subscriber" /> : <Week state={state} scroll={scroll} />}
      </View>
    </YKRDPAttributeContext>
  );
}

/** The meal-kit tab of a subscriber. */
export const YKSSRDP = ykSSRdpModule.attachLifecycle(YKSSRDPComponent);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Surface.Default },
});
