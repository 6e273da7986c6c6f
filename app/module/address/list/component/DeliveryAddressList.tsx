/*
 * Lists the saved addresses as rows that swipe open to their actions, with the new-address and
 * location rows above them and the load error and spot row below. The data comes from
 * useAddresses, while taps dispatch actions or navigate with the route's parameters. One SwipeRows
 * object is shared by the rows, so that scrolling, an action or a change in the addresses can
 * close what is open.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { testID } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { SwipeRow } from '@/component/SwipeRow/SwipeRow';
import { SwipeRows } from '@/component/SwipeRow/SwipeRows';
import { actionsOf, dispatch } from '@/framework';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import { scale } from '@/shared/scale';
import { AddressUtil } from '../../common/AddressUtil';
import type { AddressRouteParams } from '../../common/type';
import { TolvikSpotItem } from '../../tolvikSpot/component/TolvikSpotItem';
import { openTolvikSpots } from '../../tolvikSpot/navigation';
import { deliveryAddressListModule } from '../DeliveryAddressListModule';
import { useAddresses } from '../hooks';
import { AddressItem } from './AddressItem';
import { EnterAddressItem } from './EnterAddressItem';
import { HideItem } from './HideItem';
import { LocationItem } from './LocationItem';

interface DeliveryAddressListProps {
  params: AddressRouteParams;
}

/** The width of each action behind a row. */
const ACTION_WIDTH = scale(100);

const loadAgain = () => dispatch(actionsOf('deliveryAddressList').fetchListData());

/**
 * Turns the addresses into one string, so that they are compared by value and not by array
 * identity. Sorting makes a mere change of order give the same string. Example: id 'a', no
 * nickname, selected true and address_name 'Home' give 'atrueHome'.
 */
const identityOf = (addresses: readonly AddressRecord[]): string =>
  addresses
    .map(({ id, nickname, selected, address_name }) => `${id}${nickname ?? ''}${selected}${address_name}`)
    .sort()
    .join();

function AddressRows({ params }: DeliveryAddressListProps) {
  const { data, currentLocationData, hasFailed } = useAddresses();
  // The initializer runs once, so the same object serves the list for as long as it is mounted. A
  // new one at each render would also run the effect below each time.
  const [rows] = useState(() => new SwipeRows());
  // Without data the list is empty, but its header and footer still render, so a new address can
  // be entered even after a failed load.
  const addresses = data?.addresses ?? [];
  const identity = identityOf(addresses);

  // Runs on mount and whenever an address is added, deleted, renamed or selected. A reload that
  // brings equal values leaves an open row alone.
  useEffect(() => rows.close(), [rows, identity]);

  return (
    <FlatList
      {...testID('ADDRESS_LIST_PAGE')}
      data={addresses}
      keyExtractor={({ id }) => id ?? ''}
      showsVerticalScrollIndicator={false}
      onScrollBeginDrag={rows.close}
      contentContainerStyle={styles.content}
      ListHeaderComponent={
        <>
          <EnterAddressItem onAddAddress={() => Navigation.switch('AddressSearch', params)} />
          <LocationItem
            currentLocationData={currentLocationData}
            browserLocation={data?.browser_location ?? null}
            params={params}
          />
        </>
      }
      renderItem={({ item: address }) => (
        <SwipeRow
          rows={rows}
          actionsWidth={address.corporate_client_id ? ACTION_WIDTH : 2 * ACTION_WIDTH}
          actions={<HideItem address={address} params={params} closeRow={rows.close} />}
        >
          <AddressItem address={address} params={params} />
        </SwipeRow>
      )}
      ListFooterComponent={
        <>
          {!data && hasFailed && <LoadError onRetry={loadAgain} />}
          {!AddressUtil.isMealKitSource(params.source) && (
            <TolvikSpotItem gotoTolvikSpot={() => openTolvikSpots(params)} />
          )}
        </>
      }
    />
  );
}

/** The customer's addresses, to choose, edit and delete. */
export const DeliveryAddressList = deliveryAddressListModule.attachLifecycle(AddressRows);

const styles = StyleSheet.create({ content: { paddingBottom: scale(34) } });
