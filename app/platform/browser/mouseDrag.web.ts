type Axis = 'x' | 'y';

interface Drag {
  node: Element;
  axis: Axis;
  /** The pointer's position and the scroll offset at the start of the drag. */
  pointer: number;
  scrolled: number;
}

const slack = 6;
const pageTurn = 0.15;
const slideTime = 500;

let pressedAt: PointerEvent | undefined;
let drag: Drag | undefined;

export const isMouseDown = (): boolean => pressedAt !== undefined;

const along = (axis: Axis, event: MouseEvent) => (axis === 'x' ? event.clientX : event.clientY);

function canScroll(node: Element, axis: Axis): boolean {
  const { overflowX, overflowY } = getComputedStyle(node);
  return axis === 'x'
    ? overflowX === 'auto' && node.scrollWidth > node.clientWidth
    : overflowY === 'auto' && node.scrollHeight > node.clientHeight;
}

function findScrollable(target: EventTarget | null, axis: Axis): Element | undefined {
  let node = target instanceof Element ? target : null;
  while (node && !canScroll(node, axis)) node = node.parentElement;
  return node ?? undefined;
}

function begin(event: PointerEvent, press: PointerEvent): Drag | undefined {
  const dx = Math.abs(event.clientX - press.clientX);
  const dy = Math.abs(event.clientY - press.clientY);
  if (Math.max(dx, dy) < slack) return undefined;
  const axis = dx > dy ? 'x' : 'y';
  const node = findScrollable(press.target, axis);
  return (
    node && {
      node,
      axis,
      pointer: along(axis, event),
      scrolled: axis === 'x' ? node.scrollLeft : node.scrollTop,
    }
  );
}

const snapsToPages = (node: Element) => getComputedStyle(node).scrollSnapType.startsWith('x');

function follow(event: PointerEvent, { node, axis, pointer, scrolled }: Drag) {
  if (node instanceof HTMLElement && snapsToPages(node)) node.style.scrollSnapType = 'none';
  const to = scrolled + pointer - along(axis, event);
  node.scroll(axis === 'x' ? { left: to } : { top: to });
}

/** Slides on to the page that the drag was heading for. */
function settle({ node, scrolled }: Drag) {
  if (!(node instanceof HTMLElement) || node.style.scrollSnapType !== 'none') return;
  const pageBefore = scrolled / node.clientWidth;
  const moved = node.scrollLeft / node.clientWidth - pageBefore;
  const turned = Math.abs(moved) > pageTurn ? Math.sign(moved) : 0;
  node.scroll({ left: (Math.round(pageBefore) + turned) * node.clientWidth, behavior: 'smooth' });
  setTimeout(() => node.style.removeProperty('scroll-snap-type'), slideTime);
}

const swallowClick = (event: Event) => {
  event.stopPropagation();
  event.preventDefault();
};

function release() {
  if (drag) {
    settle(drag);
    // The click that ends a drag comes in the same turn.
    addEventListener('click', swallowClick, { capture: true, once: true });
    setTimeout(() => removeEventListener('click', swallowClick, { capture: true }));
  }
  drag = undefined;
  pressedAt = undefined;
}

const isTyping = ({ target }: Event) => target instanceof Element && !!target.closest('input, textarea');

/** Lets a mouse drag what a finger would scroll: browsers move a list by touch and by wheel only. */
export function scrollByMouse(): void {
  // Listens in the capture phase, since the app's own gestures stop some events.
  const options = { capture: true };
  addEventListener(
    'pointerdown',
    (event) => {
      if (event.pointerType === 'mouse' && event.button === 0 && !isTyping(event)) pressedAt = event;
    },
    options,
  );
  addEventListener(
    'pointermove',
    (event) => {
      if (!pressedAt) return;
      // The button came up outside the window.
      if (!event.buttons) return release();
      drag ??= begin(event, pressedAt);
      if (drag) follow(event, drag);
    },
    options,
  );
  addEventListener('pointerup', release, options);
  addEventListener('pointercancel', release, options);
  addEventListener('dragstart', (event) => event.preventDefault());
  document.addEventListener('selectstart', (event) => {
    if (!isTyping(event)) event.preventDefault();
  });
}
