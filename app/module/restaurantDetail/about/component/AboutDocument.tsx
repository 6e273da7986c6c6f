/*
 * Shows the about text in a web view inside a native scroll view, so that the hours and rating can
 * scroll along below it. Scrolling drives the header's colours and, after a pause, the video in
 * the page. Messages from the page flow the other way: they update the video's place, log carousel
 * moves, lock scrolling, close the page or open a link.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet } from 'react-native';
import { ScreenStatusBar } from '@/component/Screen/ScreenStatusBar';
import { useTopInset } from '@/component/useTopInset';
import { linkIn } from '@/component/WebView/links';
import { logger } from '@/framework';
import { HtmlView, type HtmlViewHandle } from '@/platform/view/HtmlView';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FormatUtil } from '@/shared/FormatUtil';
import { openLink } from '@/shared/openLink';
import { aboutDocument, IMAGE_FAILED, readMessage, videoCommand } from '../aboutDocument';
import { AboutRestaurantEvent } from '../AboutRestaurantEvent';
import type { AboutRestaurant } from '../type';
import { VariableHeader } from './VariableHeader';

/** The about texts start with an image of this height, which isn't scaled. */
const HERO_HEIGHT = 458;
/** The video follows once scrolling has paused this long, in ms. */
const SCROLL_PAUSE = 100;

/**
 * Reads a leading whole number: "120.5" gives 120, while "?" or a missing value gives the
 * fallback.
 */
function wholeNumber(value: unknown, fallback: number): number {
  const number = parseInt(String(value), 10);
  return Number.isNaN(number) ? fallback : number;
}

interface AboutDocumentProps {
  html: string;
  restaurant: AboutRestaurant;
  /** Follows the text once that has loaded. */
  children: ReactNode;
}

/** The backend's about text under a header that turns white below its first image. */
export function AboutDocument({ html, restaurant, children }: AboutDocumentProps) {
  const page = useRef<HtmlViewHandle>(null);
  // A ref, since a new place for the video needs no render; the next scroll event reads it.
  const video = useRef({ top: 0, height: 0 });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isBelowHero, setBelowHero] = useState(false);
  const [scrollEnabled, setScrollEnabled] = useState(true);
  // Until the document has loaded, what follows it would show up in the wrong place.
  const [isLoaded, setLoaded] = useState(false);
  // The status bar and header lie over the text, so its first visible line is this far down.
  const coveredHeight = CommonStyles.headerHeight + useTopInset();
  // Without this a pending timer would outlive the page.
  useEffect(() => () => clearTimeout(timer.current), []);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const firstLine = nativeEvent.contentOffset.y + coveredHeight;
    // If 100 are covered, the header turns white from a scroll offset of 358 on, as 358 + 100 =
    // 458.
    setBelowHero(firstLine >= HERO_HEIGHT);
    const { top, height } = video.current;
    // For a video at 1500 that is 200 high, on a screen of 800, the range runs from 1500 - 600 =
    // 900 to 1500. Past the upper end the header begins to cover the video.
    const isVideoInView = top - (CommonStyles.height - height) <= firstLine && firstLine <= top;
    // Each scroll event restarts the wait, so one command is sent per pause and not one per event.
    clearTimeout(timer.current);
    timer.current = setTimeout(
      () => page.current?.run(videoCommand(isVideoInView ? 'play' : 'pause')),
      SCROLL_PAUSE,
    );
  };

  const onMessage = (text: string) => {
    const message = readMessage(text);
    if (message.action === IMAGE_FAILED) {
      // The raw text keeps the image's address and the retry count for the log.
      const info = { errorObject: text };
      logger.warn({ action: IMAGE_FAILED, errorCode: IMAGE_FAILED, errorMessage: '', elapsedTime: 0, info });
      return;
    }
    // Most messages carry no offsets, and one that lacks them must keep the last known place.
    video.current = {
      top: wholeNumber(message.offsetTop, video.current.top),
      height: wholeNumber(message.offsetHeight, video.current.height),
    };
    if (message.spotLightName) AboutRestaurantEvent.spotlightScrolled(restaurant, message);
    // Compared with null because an index of 0 is valid.
    if (message.quoteIndex != null) AboutRestaurantEvent.quoteScrolled(restaurant, message);
    if (message.data === 'close') Navigation.goBack();
    // A sideways swipe in one of the text's carousels must not move the page.
    if (message.data === 'touchmove') setScrollEnabled(false);
    if (message.data === 'touchend') setScrollEnabled(true);
    const link = linkIn(text);
    // Links without a colon, such as relative ones, have no scheme and are ignored.
    if (link?.includes(':')) openLink(link);
  };

  const names = restaurant.restaurant_name_view;
  const name = names?.nickname || names?.name;
  const { brightWhite, pureBlack } = CommonStyles.color;
  return (
    <>
      <ScreenStatusBar barStyle={isBelowHero ? 'dark-content' : 'light-content'} />
      <VariableHeader
        opacity={isBelowHero ? 1 : 0}
        title={isBelowHero && name ? FormatUtil.stringToUpperCase(`ABOUT ${name}`, true) : ''}
        iconType="close"
        iconStyle={{ tintColor: isBelowHero ? pureBlack : brightWhite }}
      />
      <ScrollView
        bounces={false}
        directionalLockEnabled
        showsVerticalScrollIndicator={false}
        scrollEnabled={scrollEnabled}
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        <HtmlView
          {...aboutDocument(html)}
          ref={page}
          style={styles.page}
          onMessage={onMessage}
          onLoaded={() => setLoaded(true)}
        />
        {isLoaded && children}
      </ScrollView>
    </>
  );
}

// Android can crash while a page with a fully opaque web view slides in.
const styles = StyleSheet.create({ page: { opacity: 0.99 } });
