/*
 * Puts together the subscriber's meal-kit tab from the store: a scrolling menu with the weeks in
 * its header, a floating header and a cart banner. The root component reads the state, derives the
 * analytics attributes and sets up the scroll object; the inner one works out the week to show,
 * edited or as loaded, and passes it to the list, the header and the banner. User input leaves as
 * dispatched actions, and the results come back through the store.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { CommonCartBanner } from '@/component';
import { dispatch, useStoreState } from '@/framework';
import type { TabParams } from '@/service/navigation/TabsType';
import { YKSSRDPActions } from '../../../common/actions';
import { buildCartData, getActivePeriodDetail, isEditable } from '../../../common/periods';
import { YKIDPPageSource } from '../../../common/sources';
import type { YKPeriodItemRecord } from '../../../common/type';
import { YKRDPUtil } from '../../../common/YKRDPUtil';
import { MenuList } from '../../component/MenuList';
import { MenuPage } from '../../component/MenuPage';
import { type MenuScroll, useYKSSRDPScroll, YKRDPAttributeContext } from '../../hooks';
import type { YKSSRDPState } from '../../type';
import { YKRDPEvent } from '../../YKRDPEvent';
import { ykSSRdpModule } from '../YKSSRDPModule';
import { YKRDPSASHeader } from './YKRDPSASHeader';
import { YKSSVariableHeader } from './YKSSVariableHeader';

/**
 * Shows nothing when the items add up to a count of zero. Both wordings open the same editor;
 * isUpdate changes just the text. A subtotal of 59.9 reads "$59.90".
 */
function YKSSCartBanner({ items, isUpdate }: { items: readonly YKPeriodItemRecord[]; isUpdate: boolean }) {
  const { count, subtotal } = buildCartData(items);
  return count > 0 ? (
    <CommonCartBanner
      title={isUpdate ? 'CONFIRM UPDATES' : 'VIEW ORDER'}
      subtitle={isUpdate ? 'Unsaved changes' : 'Yarrowby'}
      itemCount={count}
      formattedSubtotal={`$${subtotal.toFixed(2)}`}
      onPress={() => dispatch(YKSSRDPActions.openEditor())}
    />
  ) : null;
}

/**
 * One resolved week feeds the quantities on the cards, the header and the banner, so that they
 * agree on the same items.
 */
function Week({ state, scroll }: { state: YKSSRDPState; scroll: MenuScroll }) {
  const { activeCycleId, modifiedPeriodDetail, targetOriginalPeriodDetail: targetPeriodDetail } = state;
  // Takes both the loaded week and the edits, so that unsaved changes can be shown. It may be
  // missing, hence the optional access below.
  const week = getActivePeriodDetail({ activeCycleId, targetPeriodDetail, modifiedPeriodDetail });
  const items = week?.period_items ?? [];
  // The mere presence of an entry for this week counts as an update, whatever the entry holds. The
  // first test also keeps a null id away from the `in` operator.
  const isUpdate = !!activeCycleId && activeCycleId in modifiedPeriodDetail;
  // A week that can't be edited gets null rows and no cart banner, so its dishes can't be changed
  // from here.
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
  // The page counts as failed once the first load has ended without a list of weeks. Before that
  // it is still loading, and a list kept from earlier holds the page in view when a later load
  // fails.
  const { listPeriod, activeCycleId, listData, isEntered } = state;
  const { params } = useRoute<RouteProp<TabParams>>();
  // Memoised because the object is a context value: a new one on each render would make all its
  // consumers render again. It changes with the weeks, the selection or the route's parameters.
  const context = useMemo(() => {
    const menu = { listPeriod, activeCycleId, pageSource: params?.pageSource };
    return { commonAttributes: YKRDPEvent.getSubscribedCommonAttributes(menu) };
  }, [listPeriod, activeCycleId, params]);
  // Spreading the context gives the scroll hook the same attributes that components below read
  // from the context, so their events match.
  const scroll = useYKSSRDPScroll({ listData, ...context });

  return (
    <YKRDPAttributeContext value={context}>
      <MenuPage
        page="subscriber"
        hasFailed={isEntered && !listPeriod}
        onRetry={() => dispatch(YKSSRDPActions.firstFetch(true))}
      >
        <Week state={state} scroll={scroll} />
      </MenuPage>
    </YKRDPAttributeContext>
  );
}

/** The meal-kit tab of a subscriber. */
export const YKSSRDP = ykSSRdpModule.attachLifecycle(YKSSRDPComponent);
