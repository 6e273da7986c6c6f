/*
 * Collects the messages of one channel in a stack and shows the last entry. Events for adding and
 * clearing, the close button and the timer all lead to `change`, which stores the new stack,
 * renders its top, moves the bubble and restarts the single timer. Subscriptions last as long as
 * the component is mounted, and an empty list of them is also the sign that it is gone.
 */
import { Component } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { DeviceEvents } from '@/platform/DeviceEvents';
import type { Subscription } from '@/platform/Subscription';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { scale } from '@/shared/scale';
import { InPageBubble } from './InPageBubble';
import type { QuibMessage, QuibToastRoute } from './messages';

interface QuibToastInPageProps {
  /** The channel on which the messages arrive. */
  routeName: QuibToastRoute;
  style?: StyleProp<ViewStyle>;
}

interface QuibToastInPageState {
  top?: QuibMessage;
}

const OUT_OF_SIGHT = scale(-300);
const USUAL_DURATION = 3000;

/**
 * Ascending, so the highest ends up last. The sort is stable: among equal values the later arrival
 * stays on top.
 */
const byRank = (one: QuibMessage, other: QuibMessage) => (one.zIndex ?? 0) - (other.zIndex ?? 0);

/** The toast of one screen. It keeps a stack of messages, shows the topmost, and restarts its time at every change. */
export class QuibToastInPage extends Component<QuibToastInPageProps, QuibToastInPageState> {
  override state: QuibToastInPageState = {};

  /**
   * Sorted by `byRank` at all times and replaced rather than altered; `change` is the one place
   * that sets it.
   */
  private stack: readonly QuibMessage[] = [];
  /**
   * Ids are not taken out again, so a message that returns after being closed or cleared counts as
   * shown before.
   */
  private readonly seenIds = new Set<string>();
  private readonly offset = new Animated.Value(OUT_OF_SIGHT);
  private timer?: ReturnType<typeof setTimeout>;
  private subscriptions: readonly Subscription[] = [];

  override componentDidMount() {
    this.listen();
  }

  override componentDidUpdate({ routeName }: QuibToastInPageProps) {
    if (routeName !== this.props.routeName) {
      // Only the channel changes; messages already in the stack stay and keep their time.
      this.stopListening();
      this.listen();
    }
  }

  /** The timer keeps running, so the sender's `onClose` is still called. */
  override componentWillUnmount() {
    // Leaves `subscriptions` empty, by which `close` knows that it must not set state any more.
    this.stopListening();
    this.offset.stopAnimation();
  }

  private listen(): void {
    const { routeName } = this.props;
    this.subscriptions = [
      DeviceEvents.addListener(routeName, (message) => this.add(message)),
      DeviceEvents.addListener(`${routeName}_CLEAR`, (ids) => this.clear(ids)),
    ];
  }

  private stopListening(): void {
    this.subscriptions.forEach((subscription) => subscription.remove());
    this.subscriptions = [];
  }

  private add(message: QuibMessage): void {
    const isKnown = this.stack.some(({ id }) => id === message.id);
    // A replacement takes over the place of the old entry, and so its rank among equals. With
    // values 0, 0 and 1 in the stack, a new message of 0 lands third, just beneath the 1.
    const stack = isKnown
      ? this.stack.map((entry) => (entry.id === message.id ? message : entry))
      : [...this.stack, message];
    this.change([...stack].sort(byRank));
  }

  private clear(ids?: readonly string[]): void {
    const stack = ids ? this.stack.filter(({ id }) => !ids.includes(id)) : [];
    // If nothing was removed, the top message keeps its running time and its `onShow` is not
    // called again.
    if (stack.length < this.stack.length) {
      this.change(stack);
    }
  }

  private close(message: QuibMessage, byItself: boolean): void {
    clearTimeout(this.timer);
    // Comes before the change, so the sender hears of the closing before the next message's
    // `onShow`.
    message.onClose?.(byItself);
    const isListening = this.subscriptions.length > 0;
    if (isListening) {
      // Compares the object, not the id: a message with the same id that `onClose` has just sent
      // stays in the stack.
      this.change(this.stack.filter((entry) => entry !== message));
    }
  }

  private change(stack: readonly QuibMessage[]): void {
    const top = stack.at(-1);
    this.stack = stack;
    this.setState({ top });
    this.move();
    // Has to precede `startTime`, which overwrites the handle; the old timer would otherwise run
    // on and close its message early.
    clearTimeout(this.timer);
    if (top) {
      this.startTime(top);
      const hasBeenShown = this.seenIds.has(top.id);
      this.seenIds.add(top.id);
      // Comes last, when stack, timer and seen ids are settled, because the handler may send a
      // message and enter `change` again.
      top.onShow?.(hasBeenShown);
    }
  }

  private startTime(top: QuibMessage): void {
    // Null and undefined mean the usual time, while 0 passes through `??` and sets no timer.
    const duration = top.duration ?? USUAL_DURATION;
    if (duration !== 0) {
      this.timer = setTimeout(() => this.close(top, true), duration);
    }
  }

  /** Only the first message drops in; others take its place, and the last one vanishes. */
  private move(): void {
    if (this.stack.length === 0) {
      this.offset.setValue(OUT_OF_SIGHT);
    } else if (this.stack.length === 1) {
      // Also runs when the stack shrinks from two to one; the offset then rests at 0 already, so
      // nothing moves.
      Animated.spring(this.offset, { toValue: 0, useNativeDriver: hasNativeDriver }).start();
    }
  }

  override render() {
    const { top } = this.state;
    return (
      top && (
        <InPageBubble
          message={top}
          offset={this.offset}
          style={this.props.style}
          onClose={() => this.close(top, false)}
        />
      )
    );
  }
}
