import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ScreenLeftIcon } from '../../component';
import { ScreenStatusBar } from '../../component/Screen/ScreenStatusBar';
import { logger } from '../../framework';
import { onBackButton } from '../../platform/hardwareBackButton';
import { CommonStyles } from '../../shared/CommonStyles';

type HeaderProps = {
  /** Of the white bar, from 0 to 1. */
  opacity: number;
  backAction: () => void;
  pageTestID: string;
};

/** A back button floating over the top of the page. */
export function NetworkErrorVariableHeader({ opacity, backAction, pageTestID }: HeaderProps) {
  const { top } = useSafeAreaInsets();

  useEffect(() => {
    const subscription = onBackButton(() => {
      goBack(backAction);
      return true;
    });
    return () => subscription.remove();
  }, [backAction]);

  return (
    <View style={[styles.bar, { paddingTop: top, backgroundColor: `rgba(255, 255, 255, ${opacity})` }]}>
      <ScreenStatusBar />
      <View style={styles.row}>
        <ScreenLeftIcon
          alwaysShow
          pageTestID={pageTestID}
          style={opacity !== 1 && [styles.circle, { opacity: opacity > 0.5 ? opacity : 1 - opacity }]}
          onPress={() => goBack(backAction)}
        />
      </View>
    </View>
  );
}

function goBack(backAction: () => void): void {
  logger.info({ action: 'RDP_BACK_ACTION', elapsedTime: 0 });
  backAction();
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  row: {
    height: CommonStyles.headerHeight,
    paddingHorizontal: CommonStyles.padding,
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
  circle: { borderRadius: 18, backgroundColor: 'white', ...CommonStyles.shadowBlack10 },
});
