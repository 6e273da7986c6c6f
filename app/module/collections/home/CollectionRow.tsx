import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { useModuleState } from '@/framework';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';

const START = { x: 0, animated: false };

/** A sideways row that jumps back to its start together with the Home tab, and when another kitchen takes over. */
export function CollectionRow({ gap, ...props }: ScrollViewProps & { gap: number }) {
  const row = useRef<ScrollView>(null);
  useDeviceEvent(EventKeysConfig.HOME_LIST_SCROLL_TO_TOP, () => row.current?.scrollTo(START));

  const hdrId = useModuleState('home', ['data']).data?.hdr_info?.hdr_id;
  const knownHdrId = useRef(hdrId);
  useEffect(() => {
    if (!hdrId) return;
    if (knownHdrId.current && knownHdrId.current !== hdrId) row.current?.scrollTo(START);
    knownHdrId.current = hdrId;
  }, [hdrId]);

  return (
    <ScrollView
      {...props}
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.row, { gap }]}
    />
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: CommonStyles.padding } });
