/*
 * Gives support pages their common frame: a header that names the order, a back arrow and, on
 * request, a close icon. SupportScreen does the navigation for the back arrow and then calls the
 * page's callback. ReportScreen builds on it for the steps of a report: it takes the order from
 * the support state and sends analytics for both ways of leaving. In both cases the navigation
 * call comes before the event.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import type { ReactElement, ReactNode } from 'react';
import { Screen, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { slotStyles } from '@/component/Screen/slot';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { RouteName, RouteParams } from '@/service/navigation/RouteParams';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { SupportEvent } from '../../SupportEvent';
import type { SelfServiceEventAttributes } from '../../type';
import { goToSupport } from '../navigation';
import { type HeaderOrder, SelectItemHeader } from './SelectItemHeader';

/**
 * Ties a page's props to its route name, so the parameters are typed by RouteParams.
 */
export type PageProps<Name extends RouteName> = StackScreenProps<RouteParams, Name>;

interface SupportScreenProps {
  pageTestID: string;
  /** The header names this order, unless it has a `titleView`. */
  order?: Maybe<HeaderOrder>;
  /**
   * Takes precedence over order; with neither, the header has no title.
   */
  titleView?: ReactElement;
  hideBackIcon?: boolean;
  /** Runs after the back arrow has closed the page. */
  onWentBack?: () => void;
  /** Adds the close icon. */
  onClose?: () => void;
  children?: ReactNode;
}

/**
 * Guarded, so that a quick second press doesn't run the close handler again.
 */
const SupportRightIcon = ({ onClose }: { onClose: () => void }) => (
  <CloseButton
    icon={<X16 />}
    innerTestID="support_close_button"
    hitSlop={CommonStyles.hitSlop20}
    style={slotStyles.slot}
    onPress={guarded(onClose)}
  />
);

export function SupportScreen({ order, titleView, onWentBack, onClose, ...screen }: SupportScreenProps) {
  // A page passes only what should follow, such as an analytics event; it must not navigate back
  // itself, or two pages would be left.
  const goBack = () => {
    Navigation.goBack();
    onWentBack?.();
  };
  // The spread stands first, so the header settings below it can't be replaced by the remaining
  // props.
  return (
    <Screen
      {...screen}
      headerType="LIGHT"
      titleConfig={{ titleView: titleView ?? (order ? <SelectItemHeader orderData={order} /> : undefined) }}
      leftIconConfig={{ onPress: goBack }}
      rightIconConfig={onClose && { rightIcon: <SupportRightIcon onClose={onClose} /> }}
    />
  );
}

interface ReportScreenProps extends Pick<SupportScreenProps, 'pageTestID' | 'children'> {
  /** As the page got them; going back reports these. */
  received: SelfServiceEventAttributes;
  /** With what was entered on the page; closing reports these. */
  current?: SelfServiceEventAttributes;
}

/** A step of a report about a completed order. */
export function ReportScreen({ received, current = received, ...screen }: ReportScreenProps) {
  // Absent once the state has been reset; the header then simply has no title.
  const { selfServiceData } = useModuleState('support', ['selfServiceData']);
  // Reports current, which includes what was entered here, whereas going back reports the
  // attributes as received. If a page gives no current, both report the same.
  const close = () => {
    goToSupport();
    SupportEvent.selfServiceDismissed(current);
  };
  return (
    <SupportScreen
      {...screen}
      order={selfServiceData?.self_service_order}
      onWentBack={() => SupportEvent.selfServiceReversed(received)}
      onClose={close}
    />
  );
}
