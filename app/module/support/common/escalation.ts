import { actionsOf, dispatch } from '@/framework';
import { isIos } from '@/platform/os';
import type { Maybe } from '@/shared/format/Maybe';
import { SupportUtil } from '@/shared/SupportUtil';
import type {
  EscalationBusinessEntranceView,
  SelfServiceSubTypeView,
  SelfServiceTypeView,
} from '@/shared/vocabulary';
import { SupportContactedClickSource, type SupportContactedPageSource } from '../constants';
import type { CreateSelfServiceEscalationRequest, SelfServiceEscalationItem } from '../type';

export interface OrderReference {
  order_id?: Maybe<string>;
  order_number?: Maybe<string>;
}

/** Where the customer asked for a person: the control and the page. */
export type ContactSource = readonly [
  click: keyof typeof SupportContactedClickSource,
  page: SupportContactedPageSource,
];

/** A case on its way to the support team. */
export interface Escalation {
  order: Maybe<OrderReference>;
  entrance: EscalationBusinessEntranceView;
  type?: SelfServiceTypeView;
  subType?: SelfServiceSubTypeView;
  items?: readonly SelfServiceEscalationItem[];
  failureReason?: string;
  /** The conversation's first message. */
  message: string;
  /** Without it, analytics isn't told. */
  source?: ContactSource;
}

/** Business chat on an iPhone, a text message on Android. */
export const textChannel = isIos ? 'ABC' : 'SMS';

const requestOf = ({ order, items, ...escalation }: Escalation): CreateSelfServiceEscalationRequest => ({
  order_id: order?.order_id || null,
  order_number: order?.order_number || null,
  self_service_type: escalation.type ?? null,
  self_service_sub_type: escalation.subType ?? null,
  self_service_items: items?.length
    ? items.map(({ order_item_id, item_issue_reason_codes, issue_notes }) => ({
        order_item_id,
        item_issue_reason_codes,
        issue_notes,
      }))
    : null,
  self_service_failure_reason: escalation.failureReason || null,
  escalation_channel: textChannel,
  business_entrance: escalation.entrance,
});

export function logTextContact([click, pageSource]: ContactSource): void {
  const clickSource = SupportContactedClickSource[click];
  dispatch(actionsOf('support').logSupportContacted({ clickSource, pageSource, channel: textChannel }));
}

/** Registers the case and opens the conversation about it. */
export function textWithUs(escalation: Escalation): void {
  if (escalation.source) logTextContact(escalation.source);
  dispatch(actionsOf('support').sendSMS(requestOf(escalation), escalation.message));
}

/** Opens a conversation that belongs to no case. */
export const openConversation = (): void =>
  SupportUtil.openABC('Hi Tolvik Support! Can I please get some help?', '');
