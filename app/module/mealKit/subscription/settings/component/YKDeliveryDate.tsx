/*
 * Lets a subscriber pick another weekday for the deliveries and save it. The day is held locally:
 * the sheet with the weekdays only sets it, and nothing is sent before Save dispatches
 * `updateDeliveryDay`. If the backend no longer serves the day, the module calls `onError`, which
 * goes back to the old day and offers the choice again.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CaretSmall, InputV2, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { FormatUtil } from '@/shared/FormatUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { DayOfWeekView } from '@/shared/vocabulary';
import { YKLandingPageActions } from '../../../common/actions';
import { ChoiceBox } from '../../../common/component/ChoiceBox';
import { Sheet } from '../../../common/component/Sheet';
import { pageStyles } from '../../component/pageStyles';
import { PageButton, SubscriptionScreen } from '../../component/SubscriptionScreen';
import { showDayUnavailableSheet } from '../../sheets';
import { weekdayTexts } from '../weekdays';

const TITLE = 'Delivery Date';

interface DeliveryDateOptionModalProps {
  value: DayOfWeekView;
  onChange: (day: DayOfWeekView) => void;
  /**
   * Optional because `showDays` below passes only the value and `onChange`.
   */
  onDismiss?: () => void;
}

function DeliveryDateOptionModal({ value, onChange, onDismiss }: DeliveryDateOptionModalProps) {
  const { availableDeliveryDays } = useModuleState('ykLandingPage', ['availableDeliveryDays']);
  // Asked on each opening, so the list follows the plan's current zip code. Until the response
  // comes, the days of the last one are shown, or none as available.
  useEffect(() => {
    dispatch(YKLandingPageActions.listAvailableDeliveryDays());
  }, []);
  // Hands over the day before closing, so the page behind shows the new choice when the sheet
  // goes.
  const choose = (day: DayOfWeekView) => {
    onChange(day);
    onDismiss?.();
  };
  return (
    <Sheet onDismiss={onDismiss}>
      <Text role="heading" style={[pageStyles.eyebrow, styles.title]}>
        {TITLE}
      </Text>
      {[...weekdayTexts].map(([day, text]) => (
        <ChoiceBox
          key={day}
          label={text}
          isChosen={day === value}
          isAvailable={availableDeliveryDays.includes(day)}
          style={styles.day}
          onPress={guarded(() => choose(day))}
        />
      ))}
    </Sheet>
  );
}

/** Changes the weekday of all deliveries. */
export function YKDeliveryDate({ route }: StackScreenProps<RouteParams, 'YKDeliveryDate'>) {
  const { delivery_day_of_week: currentDay, autoOpenOptionModal } = route.params;
  // Starts from the route's day and then lives apart from it. `currentDay` stays the saved one and
  // serves as the value to return to.
  const [day, setDay] = useState(currentDay);
  // The sheet gets the day as it is at opening; a choice closes the sheet, so it needn't follow
  // later changes.
  const showDays = (value: DayOfWeekView) =>
    Navigation.modal(DeliveryDateOptionModal, { value, onChange: setDay });
  // An effect event sees the current `day` and parameter without being a dependency, so the effect
  // below runs on mount only. Were it to depend on `day`, each choice would open the sheet again.
  const onShown = useEffectEvent(() => {
    if (autoOpenOptionModal) showDays(day);
  });
  useEffect(() => onShown(), []);

  // May run after this page has closed, since the response can be late. Hence the sheet's action
  // reopens the choice here if the page is still in the stack, and otherwise opens the page afresh
  // with `autoOpenOptionModal`.
  const onError = () => {
    dispatch(YKLandingPageActions.listAvailableDeliveryDays());
    // The rejected day was never saved, so the field returns to the one that still holds.
    setDay(currentDay);
    showDayUnavailableSheet(() => {
      // The customer may have gone back before the response.
      if (Navigation.isInStack('YKDeliveryDate')) showDays(currentDay);
      else Navigation.switch('YKDeliveryDate', { ...route.params, autoOpenOptionModal: true });
    });
  };
  const dayText = FormatUtil.capitalizeFirst(day) ?? '';

  return (
    <SubscriptionScreen title={TITLE}>
      <View style={[pageStyles.fill, pageStyles.content]}>
        <Pressable
          role="button"
          aria-label="Weekly delivery"
          testID="weekly_delivery"
          aria-valuetext={dayText}
          onPress={() => showDays(day)}
        >
          <View pointerEvents="none">
            <InputV2 editable={false} label="Weekly delivery" value={dayText} suffix={<CaretSmall />} />
          </View>
        </Pressable>
      </View>
      <PageButton
        onPress={() => dispatch(YKLandingPageActions.updateDeliveryDay({ delivery_day: day, onError }))}
      >
        Save
      </PageButton>
    </SubscriptionScreen>
  );
}

const styles = StyleSheet.create({
  title: { textAlign: 'center', marginTop: scale(-24), marginBottom: scale(12) },
  day: { height: scale(48), marginTop: scale(10) },
});
