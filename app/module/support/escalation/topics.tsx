/*
 * Maps each support entrance to the title and text of its page and to the message, type and source
 * of the conversation that follows. Entries are functions of the route parameters, so wording can
 * depend on the restaurant, the dining option or the page the customer came from. A lookup at the
 * end picks the entry and falls back to a general one.
 */
import type { ReactNode } from 'react';
import { MembershipLandingPageSource, PageSources } from '@/analytics/PageSources';
import { Text } from '@/component';
import { getRootState } from '@/framework';
import { openMembership } from '@/module/account';
import { Navigation } from '@/service/Navigation';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import type { EscalationBusinessEntranceView } from '@/shared/vocabulary';
import { supportStyles } from '../common/component/styles';
import type { Escalation } from '../common/escalation';
import { IN_PROGRESS, REACH_OUT } from '../common/texts';
import { SupportContactedPageSource } from '../constants';
import { changeEscalation, switchOf, targetName } from '../orderChange/change';
import type { SelfServiceSendSMSParams } from '../type';

/**
 * Title and text are for the page; the picked fields are for the escalation. The order is absent
 * because the screen that shows the topic adds it.
 */
interface Topic extends Pick<Escalation, 'type' | 'message' | 'source'> {
  title: string;
  text: ReactNode;
}

const GET_HELP = 'Please text with our expert customer support team so we can get you help.';

const { Select_Issue_Category_Page: CATEGORY_PAGE, Support_Landing_Page: LANDING_PAGE } =
  SupportContactedPageSource;

const link = (label: string, open: () => void) => (
  <Text role="link" style={supportStyles.link} onPress={open}>
    {label}
  </Text>
);

const openCredits = () => Navigation.switch('Credit', { pageSource: 'Self Service' });

function openMembershipPage(): void {
  // Set before the membership page opens, so code that reads this shared value during opening
  // already finds Self_Service.
  PageSources.landingPageSource = MembershipLandingPageSource.Self_Service;
  openMembership(getRootState().app.user.membership, MembershipLandingPageSource.Self_Service);
}

/**
 * Without a restaurant name the result is falsy, and callers use || to put their own message in
 * its place. For a restaurant called Roma it ends in 'my previous Roma order', and for a YK brand
 * in 'orders'.
 */
const aboutPreviousOrder = ({ restaurantName, brandCategory }: SelfServiceSendSMSParams) =>
  restaurantName &&
  `I need more help with one of my previous ${restaurantName} order${GlobalUtil.checkIsYK(brandCategory) ? 's' : ''}`;

/**
 * Shared by two entrances and by the fallback. It has no type or source, so each entrance adds its
 * own.
 */
const somethingElse = { title: 'Help with something else', text: GET_HELP, message: "I'd like help" };

/**
 * Keys must be known entrances, but each is optional, so the table may leave some out and the
 * lookup has to allow for a gap.
 */
const topics: {
  readonly [Entrance in EscalationBusinessEntranceView]?: (params: SelfServiceSendSMSParams) => Topic;
} = {
  MISSING_OR_INCORRECT_ITEMS: (params) => ({
    title: PromptConfig.MISSING_OR_INCORRECT_ITEMS,
    text: GET_HELP,
    type: 'MISSING_INCORRECT_ITEM',
    message: aboutPreviousOrder(params) || 'I need more help with my multiple restaurant order',
  }),
  // Differs from the entry above in naming a source, which records the category page as the place
  // of the click.
  ORDER_NOT_RECEIVED: (params) => ({
    title: PromptConfig.ORDER_NOT_RECEIVED,
    text: GET_HELP,
    type: 'ORDER_NOT_RECEIVED',
    message: aboutPreviousOrder(params) || 'I need more help with my missing order',
    source: ['Order_Not_Received', CATEGORY_PAGE],
  }),
  HELP_WITH_SOMETHING_ELSE: ({ isFromLandingPage }) => ({
    ...somethingElse,
    type: 'SOMETHING_ELSE',
    source: ['Help_with_Something_Else', isFromLandingPage ? LANDING_PAGE : CATEGORY_PAGE],
  }),
  // Here the landing flag changes the type, while the source stays the same. In
  // HELP_WITH_SOMETHING_ELSE it is the other way round: a fixed type and a page that varies.
  SOMETHING_ELSE: ({ isFromLandingPage }) => ({
    ...somethingElse,
    type: isFromLandingPage ? 'OTHER_SUPPORT' : 'EDIT_ORDER',
    source: ['Something_Else', SupportContactedPageSource.Something_Else],
  }),
  HELP_WITH_ANOTHER_ORDER: () => ({
    title: 'Help with another order',
    text: 'Please text with our expert customer support team to get support with an active or past order.',
    message: 'I need more help with my previous order',
    source: ['Help_with_Another_Order', CATEGORY_PAGE],
  }),
  CHANGE_DINING_OPTION({ diningOption }) {
    // Only the dining option is known here, so an object with just that field stands in for an
    // order. The resulting change feeds both the escalation and the name in the title.
    const change = switchOf({ dining_option: diningOption });
    return {
      ...changeEscalation(null, change, 'CHANGE_DINING_OPTION'),
      title: `Switch to ${targetName(change)}`,
      text: 'Please text with our expert customer support team to get support on your order.',
    };
  },
  CHANGE_DELIVERY_INFO: () => ({
    title: 'Change delivery info',
    text: `${IN_PROGRESS}\n\n${REACH_OUT}`,
    message: "I'd like to change my delivery information for my current order",
  }),
  PROMOTIONS: () => ({
    title: 'Promotions',
    text: [
      'To apply a promo, enter your code in the ‘Add a Promo’ section at checkout.',
      'Confirm your eligibility for promotions by checking the terms and conditions.',
      'If you need additional assistance with promos, please text with our customer support team.',
    ].join('\n\n'),
    type: 'OTHER_SUPPORT',
    message: 'I’d like help with promotions',
  }),
  // The text is a fragment because it holds a pressable link. Strings in braces keep their line
  // breaks and edge spaces, which JSX would trim from plain text.
  CREDITS: () => ({
    title: 'Credits',
    text: (
      <>
        {'Tolvik credits are automatically applied to your next order.\n\n'}
        {'To check your credits, visit the account section of the Tolvik app and select '}
        {link('Credits', openCredits)}
        {'. Here you can verify your balance, history, and any expired credits.\n\n'}
        If you need additional assistance with your credits, please text with our customer support team.
      </>
    ),
    type: 'OTHER_SUPPORT',
    message: 'I’d like help with credits',
  }),
  TOLVIK_MEMBERSHIP: () => ({
    title: 'Tolvik+ membership',
    text: (
      <>
        To manage your membership, go to the {link('Tolvik+', openMembershipPage)}
        {
          ' section in your account. There, you can view your perks, plan details, payment history, and update your payment method.\n\n'
        }
        If you have additional questions regarding Tolvik+, please text with our customer support team.
      </>
    ),
    type: 'OTHER_SUPPORT',
    message: 'I’d like help with Tolvik+',
  }),
};

/**
 * The optional call covers an entrance without an entry: it gives undefined, and ?? then supplies
 * the general topic. The screen therefore has a title and a text in either case.
 */
export const topicOf = (params: SelfServiceSendSMSParams): Topic =>
  topics[params.type]?.(params) ?? somethingElse;
