// The filter's icon, modal and result strip, each for the state of either menu.
import { use } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CheckCircleFill, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { manualSort } from '@/resources/icons/featureSvg';
import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { YKMenuFilterRecord } from '../../common/type';
import { useFilterFlag, YKRDPAttributeContext } from '../hooks';
import type { MenuAttributes } from '../type';
import { YKRDPEvent } from '../YKRDPEvent';
import { YKRDPFilterPage } from './YKRDPFilterPage';

interface MenuProps {
  menu: 'ykRdp' | 'ykSSRdp';
}

function YKRDPFilterModal({ menu, commonAttributes }: MenuProps & { commonAttributes: MenuAttributes }) {
  const { filterData } = useModuleState(menu, ['filterData']);
  const setFilterData = (filter: YKMenuFilterRecord | null) => {
    if (filter) YKRDPEvent.filterApplied({ filterData: filter, commonAttributes });
    dispatch(actionsOf(menu).setFilterData(filter));
  };
  return <YKRDPFilterPage filterData={filterData} setFilterData={setFilterData} />;
}

/** Lies over the right end of its parent. */
export function YKRDPFilterIcon({ menu }: MenuProps) {
  const { commonAttributes } = use(YKRDPAttributeContext);
  const { filterIconFlag } = useFilterFlag(useModuleState(menu, ['filterData']).filterData);
  const openModal = () =>
    Navigation.modalV2(
      YKRDPFilterModal,
      { menu, commonAttributes },
      { fullScreen: true, ...onlyOnce('YK_FILTER_MODAL') },
    );
  return (
    <Pressable
      role="button"
      aria-label="Filter"
      aria-selected={filterIconFlag}
      hitSlop={CommonStyles.hitSlop12}
      style={styles.icon}
      onPress={openModal}
    >
      <CommonIcon xml={manualSort.filterIcon} width={24} height={24} />
      {filterIconFlag && (
        <View style={styles.badge}>
          <CheckCircleFill width={18} height={18} color="Surface.YKBlueLine" />
        </View>
      )}
    </Pressable>
  );
}

/** Renders nothing while no filter is active. */
export function FilterBanner({ menu }: MenuProps) {
  const { listData, filterData } = useModuleState(menu, ['listData', 'filterData']);
  const { filterIconFlag } = useFilterFlag(filterData);
  if (!filterIconFlag) return null;
  const count = listData.filter(({ type }) => type === 'Product').length;
  return (
    <View style={styles.banner}>
      <Text style={FontStyle.EyebrowSmallAlt}>{`${count} RESULT${count > 1 ? 'S' : ''}`}</Text>
      <Pressable
        role="button"
        hitSlop={CommonStyles.hitSlop20}
        onPress={() => dispatch(actionsOf(menu).setFilterData(null))}
      >
        <Text style={FontStyle.InteractiveSmallInline}>Reset</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  icon: { position: 'absolute', right: scale(24) },
  badge: { position: 'absolute', top: -scale(12), left: scale(18) },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: scale(17),
    marginBottom: scale(8),
    marginHorizontal: scale(24),
  },
});
