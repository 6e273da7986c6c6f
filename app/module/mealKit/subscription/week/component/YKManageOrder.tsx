/*
 * Draws the page for editing one week: its sections, a footer for saving and the guard against
 * losing edits. It keeps no state of its own; the preview comes from ykManageOrder and the unsaved
 * edits from ykSSRdp, and presses are dispatched as actions whose results come back through those
 * two modules. Nothing but the header and toasts appears until the first preview arrives. The
 * footer and the question on closing both hang on whether the active week has an entry among the
 * edits.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { showDiscardEditsSheet } from '@/component/HopUp/sheets';
import { AddQuibToastRoutePage } from '@/component/QuibToastInPage/messages';
import { QuibToastInPage } from '@/component/QuibToastInPage/QuibToastInPage';
import { useBackButton } from '@/component/useBackButton';
import { dispatch, useModuleState } from '@/framework';
import { AddPromo } from '@/module/cart';
import { PaymentMethod } from '@/module/payment';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { YKManageOrderActions, YKSSRDPActions } from '../../../common/actions';
import { pageStyles } from '../../component/pageStyles';
import { PageButton, SubscriptionScreen } from '../../component/SubscriptionScreen';
import type { YKPeriodPreviewRecord } from '../../type';
import { ykManageOrderModule } from '../YKManageOrderModule';
import { YKManageOrderAmount } from './YKManageOrderAmount';
import { YKManageOrderDelivery } from './YKManageOrderDelivery';
import { YKManageOrderInfo } from './YKManageOrderInfo';
import { YKManageOrderSkipDelivery } from './YKManageOrderSkipDelivery';

/**
 * The edits outlast the page, so they are deleted before going back; otherwise the week would
 * still count as edited afterwards.
 */
const showDiscardSheet = (cycleId: string) =>
  showDiscardEditsSheet(() => {
    dispatch(YKSSRDPActions.deleteModifiedPeriodDetail(cycleId));
    Navigation.goBack();
  });

/**
 * The sections show the preview, never the raw edits, so a change appears here once the backend
 * has answered. The promo section is left out for a week without items.
 */
const Sections = ({ preview }: { preview: YKPeriodPreviewRecord }) => (
  <ScrollView showsVerticalScrollIndicator={false}>
    <YKManageOrderInfo preview={preview} />
    <YKManageOrderDelivery preview={preview} />
    {preview.items.length > 0 && (
      <AddPromo
        code={preview.promotion_code}
        innerTestId="manage_order_page"
        style={pageStyles.rule}
        titleStyle={pageStyles.eyebrow}
        applyCode={(code, onResponse) => dispatch(YKManageOrderActions.applyPromotionCode(code, onResponse))}
        removeCode={() => dispatch(YKManageOrderActions.removePromotionCode())}
      />
    )}
    <PaymentMethod
      payment_method={preview.payment?.payment_method ?? null}
      credit_card={preview.payment?.credit_card}
      style={styles.payment}
      titleStyle={FontStyle.EyebrowMedium}
      onPress={() => dispatch(YKManageOrderActions.handlePaymentMethodClick())}
    />
    <View style={pageStyles.rule} />
    <YKManageOrderAmount preview={preview} />
    <YKManageOrderSkipDelivery preview={preview} />
  </ScrollView>
);

function SaveFooter({ preview: { price_summary: prices } }: { preview: YKPeriodPreviewRecord }) {
  // Does two jobs: it disables the button and fills in the text. With a difference of $8 and a
  // minimum of $50 the footer reads "Add $8 to reach the $50 order minimum". If only the
  // difference is given, the button is still disabled but no text explains it.
  const missing = prices?.formatted_minimum_order_amount_difference;
  const minimum = prices?.formatted_minimum_order_amount;
  return (
    <View style={styles.footer}>
      {!!missing && !!minimum && (
        <Text style={styles.minimum}>
          Add <Text style={FontStyle.ParagraphXSmallMed}>{missing}</Text>
          {` to reach the ${minimum} order minimum`}
        </Text>
      )}
      <PageButton disabled={!!missing} onPress={() => dispatch(YKManageOrderActions.saveChanges())}>
        Save changes
      </PageButton>
    </View>
  );
}

function YKManageOrderFC() {
  const { orderData, nevermindExceedCutoffTime } = useModuleState('ykManageOrder', [
    'orderData',
    'nevermindExceedCutoffTime',
  ]);
  const { activeCycleId, modifiedPeriodDetail } = useModuleState('ykSSRdp', [
    'activeCycleId',
    'modifiedPeriodDetail',
  ]);
  // Tests for the week's entry, not for a real difference: a week changed and then changed back
  // counts as edited for as long as the entry exists.
  const isEdited = !!activeCycleId && activeCycleId in modifiedPeriodDetail;
  const close = () => (isEdited ? showDiscardSheet(activeCycleId) : Navigation.goBack());
  // The device's back button shares this handler with the header's close icon, so neither way out
  // skips the question about unsaved changes.
  useBackButton(close);

  return (
    <SubscriptionScreen
      title="MANAGE ORDER"
      showLine
      leftIconConfig={{ alwaysShow: true }}
      onClose={close}
      rightIconConfig={{
        rightIconUrl: Resources.icons.help.green,
        label: 'Support',
        testId: 'support_button_on_order_received_page',
        onPress: () => Navigation.switch('Support'),
      }}
    >
      {orderData && <Sections preview={orderData} />}
      {isEdited && !!orderData?.items.length && !nevermindExceedCutoffTime && (
        <SaveFooter preview={orderData} />
      )}
      <QuibToastInPage routeName={AddQuibToastRoutePage.YKManageOrder} />
    </SubscriptionScreen>
  );
}

/** One upcoming week, as the backend previews it with the customer's unsaved edits. */
export const YKManageOrder = ykManageOrderModule.attachLifecycle(YKManageOrderFC);

const styles = StyleSheet.create({
  payment: { paddingHorizontal: scale(24) },
  footer: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: Color.Border.Default },
  minimum: {
    ...FontStyle.ParagraphXSmall,
    padding: scale(10),
    textAlign: 'center',
    backgroundColor: Color.Surface.Alert,
  },
});
