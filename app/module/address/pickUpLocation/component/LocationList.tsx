/*
 * Lists the pickup locations in sections below a search box, with separate rows for active and
 * coming-soon ones. The sections come from the parent, while the store's flags decide whether the
 * location banner heads the list. Scrolling to the top is driven by a device event that the module
 * emits after a search that asked for it and found something.
 */
import { type Ref, useEffect, useRef } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { InputV2Handle } from '@/component';
import { useModuleState } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { dismissKeyboardOnDrag } from '@/platform/view/dismissKeyboardOnDrag';
import type { HdrItemRecord } from '@/service/api/records/address';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { AddressRouteParams } from '../../common/type';
import type { LocationActions } from '../hooks';
import type { LocationSection } from '../listedLocations';
import { LocationBanner } from './LocationBanner';
import { LocationSearch } from './LocationSearch';
import { NoLocations } from './NoLocations';
import { RenderActiveItem } from './RenderActiveItem';
import { RenderComingSoonItem } from './RenderComingSoonItem';
import { SectionTitle } from './SectionTitle';
import { TolvikSpotBanner } from './TolvikSpotBanner';

/**
 * The inherited actions are collected by the rest parameter and passed on to the active rows only;
 * coming-soon rows get none.
 */
interface LocationListProps extends LocationActions {
  sections: readonly LocationSection[];
  params: AddressRouteParams;
  searchRef: Ref<InputV2Handle>;
}

/**
 * Owns the list's ref together with the listener that needs it, so the returned ref has to be
 * attached to the SectionList or the event has no effect.
 */
function useScrollToTop() {
  const list = useRef<SectionList<HdrItemRecord, LocationSection>>(null);
  useEffect(() => {
    // The optional chaining covers a list that is not mounted: removing the subscription does not
    // cancel a timeout that is already waiting.
    const scrollToTop = () => list.current?.getScrollResponder()?.scrollTo({ y: 0, animated: false });
    // The list renders the new locations on the next tick.
    const subscription = DeviceEvents.addListener(EventKeysConfig.HDR_LIST_SCROLL_TO_TOP, () =>
      setTimeout(scrollToTop, 0),
    );
    return () => subscription.remove();
  }, []);
  return list;
}

/** All locations, or those that were searched for. */
export function LocationList({ sections, params, searchRef, ...actions }: LocationListProps) {
  // The banner needs both flags to be false: the permission is missing and the last result was not
  // a search by text, for which distance matters less.
  const { enableLocationPermission, hideLocationBanner } = useModuleState('pickUpLocation', [
    'enableLocationPermission',
    'hideLocationBanner',
  ]);
  const { bottom } = useSafeAreaInsets();
  const list = useScrollToTop();
  // Counts sections, not locations, so a section with empty data would still count as filled. When
  // true, NoLocations appears above the list and the footer is dropped.
  const isEmpty = sections.length === 0;

  return (
    <View style={styles.frame}>
      <LocationSearch ref={searchRef} />
      {isEmpty && <NoLocations />}
      <SectionList
        ref={list}
        sections={sections}
        keyExtractor={({ id }) => id}
        {...dismissKeyboardOnDrag}
        keyboardShouldPersistTaps="handled"
        stickySectionHeadersEnabled={false}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom }}
        ListHeaderComponent={!enableLocationPermission && !hideLocationBanner ? LocationBanner : null}
        renderSectionHeader={({ section }) => <SectionTitle section={section} />}
        renderItem={({ item, index, section: { data, isComingSoon } }) => {
          // Draws a line between rows but not after the last: with 3 locations, indexes 0 and 1
          // get one and index 2 does not.
          const showLine = index < data.length - 1;
          // The section, not the record, decides the kind of row, so a location must already be in
          // the right section.
          return isComingSoon ? (
            <RenderComingSoonItem item={item} showLine={showLine} />
          ) : (
            <RenderActiveItem {...actions} item={item} showLine={showLine} />
          );
        }}
        ListFooterComponent={isEmpty ? null : <TolvikSpotBanner params={params} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
