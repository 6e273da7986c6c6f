/*
 * Shows the support landing page: to a customer who is logged in, the orders that may need help,
 * and to others a general help list. OrdersAndTopics reads the support state, lets shownOrders
 * choose between the active orders and one completed order, and derives from that choice which
 * messages and buttons appear. The handlers stand outside the components because they need nothing
 * from them: they dispatch actions, log events and navigate. Both variants share one screen with
 * its close button and text icon.
 */
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Screen, testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { LoadError } from '@/component/LoadError/LoadError';
import { dispatch, useModuleState } from '@/framework';
import { orderStatusActions } from '@/module/order';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { PageButton, Paragraph } from '../../common/component/PageBody';
import { LinkRows } from '../../common/component/Row';
import { supportStyles } from '../../common/component/styles';
import { logTextContact, openConversation } from '../../common/escalation';
import { SupportContactedPageSource } from '../../constants';
import { HelpList } from '../../contact/component/HelpList';
import { supportActions } from '../../index';
import { SupportEvent } from '../../SupportEvent';
import { supportModule } from '../../SupportModule';
import { shownOrders } from '../shownOrders';
import { supportSvg } from '../supportSvg';
import { otherTopics } from '../topics';
import { ActiveOrders } from './ActiveOrders';
import { CompletedOrderCard } from './OrderItem';

/** A tracking page below shows what was changed here. */
function close(): void {
  Navigation.goBack();
  dispatch(orderStatusActions.onRefreshOrderStatus());
  dispatch(orderStatusActions.onRefreshRecipeModal());
}

function handleRightTextIconClick(): void {
  openConversation();
  logTextContact(['Contact_Type', SupportContactedPageSource.Self_Service_Home_Page]);
}

/**
 * Nothing waits for the requested list, so the next page opens at once, perhaps before the list
 * has arrived.
 */
function handleHelpWithAnotherOrder(): void {
  dispatch(supportActions.getCompletedOrderIssueList());
  SupportEvent.logOrderHelpClicked();
  Navigation.switch('HelpWithAnotherOrder');
}

/**
 * Its button appears only when no order is shown, so there are no order details to report and the
 * attributes stay empty.
 */
const handleHelpWithSomethingElse = () =>
  Navigation.switch('SelfServiceSendSMS', {
    type: 'HELP_WITH_SOMETHING_ELSE',
    eventAttributes: {},
    isFromLandingPage: true,
  });

function OrdersAndTopics() {
  const state = useModuleState('support', [
    'routeParams',
    'activeOrderList',
    'completedOrderList',
    'haveOrdersFailed',
  ]);
  // At most one of the two holds anything, and the conditions below rely on that.
  const { active, completed } = shownOrders(state);
  const pastCount = state.completedOrderList?.self_service_orders?.length ?? 0;
  // A past order that is already on the page doesn't count as another one. Beside active orders a
  // single past order is enough for the button, but beside a completed order it takes two. If the
  // order that was asked for isn't found, the button stays away however many past orders there
  // are.
  const hasMorePastOrders = active.length > 0 ? pastCount > 0 : !!completed && pastCount > 1;
  // Doesn't tell why there is no order, so the load error also needs haveOrdersFailed. Conversely,
  // a reload that fails while orders are shown brings no error onto the page.
  const showsNoOrder = active.length === 0 && !completed;
  const button = [supportStyles.button, supportStyles.section];
  // Serves both the pull gesture and the retry button of the load error.
  const reload = () => dispatch(supportActions.getActiveOrder());
  // The key of ActiveOrders joins the order IDs, so "a,b" turning into "b,a" or "a" mounts it
  // afresh and drops the local state it had for the former list.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      refreshControl={<PullToRefresh refreshing={false} onRefresh={reload} />}
    >
      <View style={styles.content}>
        <CommonIcon xml={supportSvg.homeIcon} width={70} height={60} />
        <Text role="heading" style={styles.title}>
          How can we help?
        </Text>
        {state.completedOrderList?.no_self_service_order_check?.has_no_orders && (
          <Paragraph>Get help with your orders here after you place your first order</Paragraph>
        )}
        {showsNoOrder && state.haveOrdersFailed && <LoadError onRetry={reload} />}
        {active.length > 0 && (
          <ActiveOrders key={active.map(({ order_id }) => order_id).join()} orders={active} />
        )}
        {completed && <CompletedOrderCard order={completed} />}
        {hasMorePastOrders && (
          <PageButton type="default" style={button} onPress={handleHelpWithAnotherOrder}>
            Help with past order
          </PageButton>
        )}
        {showsNoOrder && (
          <PageButton type="default" style={button} onPress={handleHelpWithSomethingElse}>
            Help with something else
          </PageButton>
        )}
        <Text role="heading" style={styles.other}>
          Other support
        </Text>
        <LinkRows links={otherTopics} />
      </View>
    </ScrollView>
  );
}

const TextIcon = () => (
  <TouchableOpacity
    accessibilityLabel="Text with us"
    {...testID('text_with_us_icon')}
    accessibilityRole="button"
    hitSlop={CommonStyles.hitSlop12}
    onPress={handleRightTextIconClick}
  >
    <Image source={Resources.icons.support.text} style={styles.textIcon} />
  </TouchableOpacity>
);

/**
 * The login state is read from the user module, so logging in or out while the page is open swaps
 * the content under the same header.
 */
function SupportHome() {
  const { isLogin } = useModuleState('user', ['isLogin']);
  return (
    <Screen
      pageTestID="SUPPORT_PAGE"
      headerType="LIGHT"
      titleConfig={{ title: 'SUPPORT' }}
      leftIconConfig={{ iconType: 'close', onPress: close }}
      rightIconConfig={{ rightIcon: <TextIcon /> }}
    >
      {isLogin ? <OrdersAndTopics /> : <HelpList hasContact hasFAQ />}
    </Screen>
  );
}

/**
 * Navigate to this wrapped component; SupportHome by itself isn't connected to the module's
 * lifecycle.
 */
export const Support = supportModule.attachLifecycle(SupportHome);

const styles = StyleSheet.create({
  content: { paddingTop: scale(20), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(40) },
  title: { ...FontStyle.HeadingMedium, marginTop: scale(16) },
  other: { ...FontStyle.HeadingXSmall, marginTop: scale(40), marginBottom: scale(8) },
  textIcon: { width: scale(27), height: scale(27) },
});
