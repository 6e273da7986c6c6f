import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { dispatch, useModuleState, useStoreState } from '@/framework';
import type { TabParams } from '@/service/navigation/TabsType';
import { YKRDPActions } from '../../../common/actions';
import { YKCartPageViewSource, YKIDPPageSource } from '../../../common/sources';
import { YKRDPUtil } from '../../../common/YKRDPUtil';
import { FloatingHeader } from '../../component/FloatingHeader';
import { MenuList } from '../../component/MenuList';
import { MenuPage } from '../../component/MenuPage';
import { YKCartBanner } from '../../component/YKCartBanner';
import { FilterBanner } from '../../filter/controls';
import { type MenuScroll, useYKRDPScroll, YKRDPAttributeContext } from '../../hooks';
import type { YKRDPState } from '../../type';
import { YKRDPEvent } from '../../YKRDPEvent';
import { getShownDate } from '../deliveryDate';
import { ykRdpModule } from '../YKRDPModule';
import { CycleWeeksDropdown } from './CycleWeeksDropdown';
import { Footer } from './Footer';
import { UpcomingMenuHopup } from './UpcomingMenuHopup';
import { YKRDPHeader } from './YKRDPHeader';

interface PartProps {
  state: YKRDPState;
  scroll: MenuScroll;
}

function VariableHeader({ state: { activeCycleId, ykCycleData }, scroll }: PartProps) {
  if (!activeCycleId || !ykCycleData) return null;
  const { cycles } = ykCycleData;
  return (
    <>
      <FloatingHeader scroll={scroll} filterBanner={<FilterBanner menu="ykRdp" />}>
        {cycles.some(({ id }) => id === activeCycleId) && (
          <CycleWeeksDropdown activeCycleId={activeCycleId} cycles={cycles} />
        )}
      </FloatingHeader>
      {/* Beside the header, because on Android a view gets no touches outside its parent. */}
      {scroll.opacity === 1 && <UpcomingMenuHopup />}
    </>
  );
}

function Menu({ state, scroll }: PartProps) {
  const { activeCycleId, ykCycleData } = state;
  const { cartBanner } = useModuleState('ykCartBanner', ['cartBanner']);
  const cycle = ykCycleData?.cycles.find(({ id }) => id === activeCycleId);
  return (
    <MenuList
      rows={state.listData}
      listCycleId={state.listCycleId}
      scroll={scroll}
      cards={{
        activeCycleId,
        pageSource: YKIDPPageSource.RDP,
        cartProgram: state.cartProgram ?? 'ONE_TIME_PURCHASE',
        deliveryDate: cycle ? getShownDate(cycle, state.selectedCycleDeliveryDate) : null,
      }}
      getQuantity={(product) =>
        YKRDPUtil.getProductItemQuantityInCart({ cartBanner, activeCycleId, product })
      }
      header={
        <YKRDPHeader
          activeCycleId={activeCycleId}
          ykCycleData={ykCycleData}
          handleJumpLink={scroll.jumpLink}
          setHeaderHeight={scroll.setHeaderHeight}
        />
      }
      footer={ykCycleData && <Footer ykCycleData={ykCycleData} />}
      hasCartBanner={!!cartBanner}
      onRefresh={() => dispatch(YKRDPActions.onRefresh(true))}
    />
  );
}

function YKRDPComponent() {
  const state = useStoreState('ykRdp');
  const { ykCycleData, activeCycleId, listData } = state;
  const { userInfo } = useModuleState('user', ['userInfo']);
  const { params } = useRoute<RouteProp<TabParams>>();
  const context = useMemo(() => {
    const menu = { ykCycleData, activeCycleId, pageSource: params?.pageSource, userInfo };
    return { commonAttributes: YKRDPEvent.getNoneSubscribedCommonAttributes(menu) };
  }, [ykCycleData, activeCycleId, params, userInfo]);
  const scroll = useYKRDPScroll({ listData, ...context });

  return (
    <YKRDPAttributeContext value={context}>
      <MenuPage
        page="oneTime"
        hasFailed={state.isEntered && !state.menuData && !ykCycleData?.has_active_yk_subscription}
        onRetry={() => dispatch(YKRDPActions.firstFetch())}
      >
        <Menu state={state} scroll={scroll} />
        <VariableHeader state={state} scroll={scroll} />
      </MenuPage>
      <YKCartBanner pageSource={YKCartPageViewSource.RDP_Banner} />
    </YKRDPAttributeContext>
  );
}

/** The meal-kit tab of everybody who doesn't subscribe. */
export const YKUnSubscriptionRDP = ykRdpModule.attachLifecycle(YKRDPComponent);
