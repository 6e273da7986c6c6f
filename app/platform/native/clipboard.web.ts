let copied = '';

export const copiedText = (): string => copied;

export function copyText(text: string): void {
  copied = text;
  // A page without https has no clipboard.
  void globalThis.navigator?.clipboard?.writeText(text).catch(() => {});
}
