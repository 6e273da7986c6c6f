/*
 * Runs the welcome page from behind the splash screen to the customer's first choice. After a
 * short delay it asks which layout to use, renders it and then waits for the video before
 * uncovering the page. Both layouts get the same handlers: `start` opens the sheet with the dining
 * options and `login` goes to the login page, each also asking for tracking and notifications.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { AmplitudeUtil } from '@/analytics/AmplitudeUtil';
import { PushPromptPageSource } from '@/analytics/PushPromptEvent';
import { testID, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { Device } from '@/platform/Device';
import { isIos } from '@/platform/os';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { readyToUse } from '@/shared/readyToUse';
import { WelcomeEvent } from '../WelcomeEvent';
import { ImageScreen } from './ImageScreen';
import { OrderTolvikModal } from './OrderTolvikModal';
import { askForTracking, useTrackingReport } from './tracking';
import { VideoScreen } from './VideoScreen';

/**
 * These three are in milliseconds.
 */
const BEFORE_DECISION = 300;
const AFTER_VIDEO = 200;
const LONGEST_WAIT = 3_000;

const askForNotifications = () =>
  dispatch(actionsOf('main').checkNotification(PushPromptPageSource.Onboarding));

function start(): void {
  WelcomeEvent.logClickImNewHere();
  askForTracking();
  Navigation.modal(OrderTolvikModal, {});
  askForNotifications();
}

function login(): void {
  WelcomeEvent.logClickLoginIn();
  askForTracking();
  Navigation.switch('Login');
  askForNotifications();
}

/** Hides the splash screen, once, and provides the main button's label. */
function useUncovering() {
  const [label, setLabel] = useState('Order');
  const isUncovered = useRef(false);
  const uncover = useCallback(async () => {
    // The ref is set before the first await, so a second call arriving meanwhile stops here.
    if (isUncovered.current) return;
    isUncovered.current = true;
    // The splash screen goes before the label is fetched, so a slow answer can't hold it up. Until
    // then the button says 'Order'.
    readyToUse();
    setLabel(await AmplitudeUtil.getOnboardingCTATest());
    WelcomeEvent.loadViewedWelcomePage();
  }, []);
  return { label, uncover };
}

/** The first page that a new customer sees. The splash screen covers it until it is rendered; on iPhones, until its video is. */
export function Welcome() {
  // Undefined means undecided, and no layout is rendered; false is a decision too, for
  // `ImageScreen`.
  const [isVideoScreen, setIsVideoScreen] = useState<boolean>();
  const [isVideoSettled, setIsVideoSettled] = useState(false);
  const { label, uncover } = useUncovering();
  const isRendered = isVideoScreen !== undefined;
  useTrackingReport();

  useEffect(() => {
    const timer = setTimeout(async () => {
      setIsVideoScreen(await AmplitudeUtil.getOnboardingVideo());
    }, BEFORE_DECISION);
    // Leaving within the first 300 ms cancels the decision.
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (!isRendered) return;
    // Settling runs the effect again and replaces the long timer. A video ready 1,000 ms after
    // rendering uncovers the page at 1,200 ms, a silent one at 3,000. Other systems than iOS don't
    // wait for the video.
    const videoWait = isVideoSettled ? AFTER_VIDEO : LONGEST_WAIT;
    const timer = setTimeout(uncover, isIos ? videoWait : 0);
    return () => clearTimeout(timer);
  }, [isRendered, isVideoSettled, uncover]);

  // Failure counts as settled too, since there is nothing more to wait for.
  const settle = () => setIsVideoSettled(true);
  const Layout = isVideoScreen ? VideoScreen : ImageScreen;
  return (
    <View {...testID('WELCOME_PAGE')} style={styles.page}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      {isRendered && (
        <Layout label={label} onStart={start} onLogin={login} onReadyForDisplay={settle} onError={settle} />
      )}
      <View style={styles.deviceId}>
        <Text {...testID('deviceId')}>{Device.id()}</Text>
      </View>
    </View>
  );
}

/**
 * The device ID is rendered but invisible, and it lets touches through to the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Background.Default },
  deviceId: { position: 'absolute', opacity: 0, pointerEvents: 'none' },
});
