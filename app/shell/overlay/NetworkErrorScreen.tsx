/*
 * Shows a full page in place of one that failed to load, with a refresh button and a floating back
 * button. The route's params carry the callbacks, so the page that failed decides what a refresh
 * does and this screen only closes itself and calls it. The header gets opacity 0, which leaves
 * its bar transparent over the white page.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { SvgMarkup } from '@/component/icon/SvgMarkup';
import { logger } from '@/framework';
import { networkError } from '@/resources/icons/featureSvg';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { CommonStyles } from '@/shared/CommonStyles';
import { StyleUtil } from '@/shared/StyleUtil';
import { NetworkErrorVariableHeader } from './NetworkErrorVariableHeader';

const title = 'Connection error';
const description = 'Check your internet connection or try refreshing the page.';

/** The failed page loads again once this one has slid away. */
const refreshDelay = 250;

export function NetworkErrorScreen({ route }: StackScreenProps<RouteParams, 'NetworkErrorScreen'>) {
  // The time is in milliseconds since the epoch, as it is subtracted from Date.now() to log how
  // long it took until this page appeared.
  const { time, source, refresh, backAction } = route.params;

  useEffect(() => {
    logger.info({ action: 'NETWORK_ERROR_PAGE_VIEWED', elapsedTime: Date.now() - time, info: { source } });
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- a page is viewed once
  }, []);

  // The page closes first and the refresh follows 250 ms later. The timer has no cleanup on
  // unmount, because this screen may be gone by the time it fires and the refresh still has to
  // run.
  const onRefresh = () => {
    Navigation.goBack();
    setTimeout(refresh, refreshDelay);
    logger.info({ action: 'NETWORK_ERROR_PAGE_REFRESH', elapsedTime: 0, info: { source } });
  };
  // The optional backAction runs before the page is told to close, and the page closes whether or
  // not one was passed.
  const onBack = () => {
    backAction?.();
    Navigation.goBack();
  };

  return (
    <View style={styles.page}>
      <NetworkErrorVariableHeader opacity={0} backAction={onBack} pageTestID="NETWORK_ERROR_PAGE" />
      <SvgMarkup xml={networkError} color={CommonStyles.color.forestGreen} />
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.description}>{description}</Text>
      <Button
        type="primary"
        innerTestID="Network_Error_Refresh_Button"
        style={styles.button}
        onPress={onRefresh}
      >
        REFRESH PAGE
      </Button>
    </View>
  );
}

const { scale } = StyleUtil;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  title: {
    ...CommonStyles.heading1,
    color: CommonStyles.color.black,
    marginTop: scale(32),
    textAlign: 'center',
  },
  description: {
    ...CommonStyles.body1,
    marginTop: scale(12),
    paddingHorizontal: CommonStyles.padding,
    textAlign: 'center',
  },
  button: { position: 'absolute', bottom: scale(40) },
});
