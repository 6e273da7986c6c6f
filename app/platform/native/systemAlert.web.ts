import type { AlertButton } from 'react-native';

/** Every alert so far, oldest first. */
export const shownAlerts: { title: string; text: string; buttons: AlertButton[] }[] = [];

/** The button that the browser's dialog stands for: of two buttons, the last one confirms. */
function askInPage(message: string, buttons: AlertButton[]): AlertButton | undefined {
  if (buttons.length > 1) {
    return window.confirm(message) ? buttons.at(-1) : buttons[0];
  }
  window.alert(message);
  return buttons[0];
}

export function showAlert(title: string, text: string, buttons: AlertButton[] = []): void {
  shownAlerts.push({ title, text, buttons });
  if (typeof globalThis.document !== 'undefined') {
    const message = [title, text].filter(Boolean).join('\n\n');
    setTimeout(() => askInPage(message, buttons)?.onPress?.());
  }
}
