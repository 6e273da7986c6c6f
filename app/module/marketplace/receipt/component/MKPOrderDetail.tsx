import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, Screen } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { IconColorType$Screen } from '@/component/Screen/screenLook';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { HelpButton } from '@/module/order';
import { Navigation } from '@/service/Navigation';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { SupportClickSource, SupportSource } from '@/shared/vocabulary';
import { mkpOrderDetailModule } from '../MKPOrderDetailModule';
import { Receipt } from './Receipt';

/** Further down the restaurant's name has left the page, and the header shows it. */
const ORDER_TITLE_SECTION_HEIGHT = scale(108);

function ReceiptPage() {
  const { mkpOrderDetailResponse: receipt, hasLoadFailed } = useModuleState('mkpOrderDetail', [
    'mkpOrderDetailResponse',
    'hasLoadFailed',
  ]);
  const [showsTitle, setShowsTitle] = useState(false);
  const { bottom } = useSafeAreaInsets();
  const openSupport = () =>
    Navigation.switch('Support', {
      orderId: receipt?.order?.order_id,
      source: SupportSource.Order_Receipt_Page,
      clickSource: SupportClickSource.Support_Icon,
    });
  const name = showsTitle ? receipt?.restaurant?.name : '';

  return (
    <Screen
      pageTestID="MKP_ORDER_DETAIL_PAGE"
      titleConfig={{ title: FormatUtil.stringToUpperCase(name ?? '', true) }}
      leftIconConfig={{ iconColorType: IconColorType$Screen.MKP }}
      rightIconConfig={{ rightView: <HelpButton pageId="mkp_order_detail_page" onPress={openSupport} /> }}
    >
      {receipt?.order && (
        <>
          <ScrollView
            scrollEventThrottle={16}
            showsVerticalScrollIndicator={false}
            onScroll={({ nativeEvent }) =>
              setShowsTitle(nativeEvent.contentOffset.y > ORDER_TITLE_SECTION_HEIGHT)
            }
          >
            <Receipt receipt={receipt} />
          </ScrollView>
          <View style={[styles.footer, { paddingBottom: Math.max(bottom, scale(16)) }]}>
            <Button type="primary" style={styles.button} onPress={openSupport}>
              GET HELP
            </Button>
          </View>
        </>
      )}
      {!receipt?.order && hasLoadFailed && (
        <LoadError onRetry={() => dispatch(actionsOf('mkpOrderDetail').loadOrder())} />
      )}
    </Screen>
  );
}

export const MKPOrderDetail = mkpOrderDetailModule.attachLifecycle(ReceiptPage, { newVisitOn: ['orderId'] });

const styles = StyleSheet.create({
  footer: { paddingTop: scale(16), paddingHorizontal: scale(20) },
  button: { width: '100%' },
});
