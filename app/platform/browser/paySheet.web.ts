/*
 * Builds a simulated wallet's payment sheet from plain DOM elements and wires its buttons to the
 * given PaySheet. Rows and buttons are made by one small element builder, and renderPaySheet puts
 * them together and adds them to the page. The buttons only call the sheet; showing progress and
 * removing the view are left to whoever holds the returned handle.
 */
import type { PaySheet } from '../native/wallet.web';
import { systemInsets } from './systemBars.web';

export interface PaySheetView {
  showProgress(): void;
  remove(): void;
}

const styles = {
  backdrop: 'position:fixed;inset:0;z-index:9999;display:flex;align-items:flex-end;background:#0008',
  sheet: `flex:1;padding:24px 24px ${24 + systemInsets.bottom}px;border-radius:16px 16px 0 0;background:#f4f4f6;font:14px system-ui,sans-serif`,
  title: 'margin-bottom:16px;font-size:18px;font-weight:600',
  line: 'display:flex;justify-content:space-between;padding:4px 0;color:#555',
  total: 'display:flex;justify-content:space-between;padding:12px 0;font-size:18px;font-weight:600',
  actions: 'display:grid;gap:8px;text-align:center',
  button: 'padding:12px;border:0;border-radius:8px;font:inherit;cursor:pointer;background:#fff;color:#000',
  primary: 'background:#000;color:#fff',
};

/** A wallet's sheet takes no touches while it rises, or the second tap of a double tap could cancel the payment. */
const RISING_TIME = 500;

/**
 * Strings among the children become text nodes, so a label is never read as HTML.
 */
function element(tag: string, style: string, children: (Node | string)[], testId?: string): HTMLElement {
  const node = document.createElement(tag);
  node.style.cssText = style;
  node.append(...children);
  if (testId) node.dataset.testid = testId;
  return node;
}

/**
 * Takes a number as text: "12.5" turns into "$12.50".
 */
const price = (amount: string) =>
  Number(amount).toLocaleString('en-US', { style: 'currency', currency: 'USD' });

const row = (style: string, label: string, amount: string, testId?: string) =>
  element('div', style, [label, element('span', '', [price(amount)], testId)]);

/**
 * The extra style comes last, so its background and color win over those of the common button
 * style.
 */
function button(label: string, testId: string, onClick: () => void, style = ''): HTMLElement {
  const node = element('button', `${styles.button};${style}`, [label], testId);
  node.addEventListener('click', onClick);
  return node;
}

/** Lays the sheet over the page, outside the app as on a phone. Tests have no page and get no view. */
export function renderPaySheet(sheet: PaySheet): PaySheetView | undefined {
  if (typeof globalThis.document === 'undefined') return undefined;
  const actions = element('div', styles.actions, [
    button('Pay', 'wallet_pay', () => sheet.pay(), styles.primary),
    button('Pay with a declined card', 'wallet_decline', () => sheet.pay('declined')),
    button('Fail', 'wallet_fail', () => sheet.fail()),
    button('Cancel', 'wallet_cancel', () => sheet.cancel()),
  ]);
  const content = element('div', styles.sheet, [
    element('div', styles.title, [`${sheet.wallet.replace('Pay', ' Pay')} (simulated)`]),
    ...sheet.lines.map(({ label, amount }) => row(styles.line, label, amount)),
    row(styles.total, 'Total', sheet.total, 'wallet_total'),
    actions,
  ]);
  const backdrop = element('div', styles.backdrop, [content], 'wallet_sheet');
  // Set before the sheet joins the page, so there is no moment at which it takes a tap. The
  // backdrop isn't inert and still keeps taps from the page below.
  content.inert = true;
  setTimeout(() => {
    content.inert = false;
  }, RISING_TIME);
  document.body.append(backdrop);
  // Replacing the buttons with text also means that none can be pressed while the payment runs.
  return { showProgress: () => actions.replaceChildren('Processing…'), remove: () => backdrop.remove() };
}
