import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { InView } from '@/component';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { actionsOf, dispatch } from '@/framework';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { ModuleEvent } from '../type';

interface ModuleViewedEventProps extends Pick<ModuleEvent, 'moduleName' | 'attributes'> {
  callback?: () => void;
}

/** An invisible marker that reports its section when it comes into the window, and again after each load of the page. */
export function ModuleViewedEventComponent(props: ModuleViewedEventProps) {
  const [loads, setLoads] = useState(0);
  useDeviceEvent(EventKeysConfig.HOME_LIST_FETCHED, () => setLoads((count) => count + 1));

  // The watcher keeps its first callback, but the report must carry the attributes of its moment.
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  const report = (isVisible: boolean) => {
    if (!isVisible) return;
    const { moduleName, attributes, callback } = latest.current;
    callback?.();
    dispatch(actionsOf('home').sendModuleEvent({ moduleName, attributes }));
  };

  return (
    <InView
      key={loads}
      collapsable={false}
      onlyTriggerViewedOnce
      onVisibleChange={report}
      style={styles.marker}
    />
  );
}

const styles = StyleSheet.create({ marker: { width: 1, height: 0, pointerEvents: 'none' } });
