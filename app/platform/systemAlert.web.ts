import type { AlertButton } from 'react-native';

/** Every alert so far, oldest first. */
export const shownAlerts: { title: string; text: string; buttons: AlertButton[] }[] = [];

/** With two buttons the page asks; the last button is the one that agrees. */
export function showAlert(title: string, text: string, buttons: AlertButton[] = []): void {
  shownAlerts.push({ title, text, buttons });
  const message = [title, text].filter(Boolean).join('\n\n');
  if (typeof globalThis.document === 'undefined') {
    return;
  }
  setTimeout(() => {
    const agrees = buttons.length > 1 ? window.confirm(message) : (window.alert(message), true);
    buttons.at(agrees ? -1 : 0)?.onPress?.();
  });
}
