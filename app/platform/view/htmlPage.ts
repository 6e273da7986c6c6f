import type { HtmlViewProps } from './HtmlView';

const HEIGHT = 'contentHeight:';

const heightReport = `new ResizeObserver(() =>
  ReactNativeWebView.postMessage('${HEIGHT}' + document.body.getBoundingClientRect().height)
).observe(document.body);`;

/** The height of the content, if that is what the page reports. */
export const reportedHeight = (message: string): number | undefined =>
  message.startsWith(HEIGHT) ? Number(message.slice(HEIGHT.length)) : undefined;

/**
 * Only scripts that carry the nonce run, so those in the backend's HTML don't. An interactive page runs its own too,
 * and the app's files; it can neither load scripts from the network nor send requests of its own.
 */
const scriptPolicy = (nonce: string, isInteractive: boolean): string =>
  isInteractive
    ? "script-src 'unsafe-inline' file:; connect-src 'none'"
    : `script-src 'nonce-${nonce}' 'unsafe-eval'`;

/** The whole document of an `HtmlView`; it reports its height after each change. */
export const htmlPage = (
  { html, css = '', script = '', initialScale = 1, isInteractive = false }: HtmlViewProps,
  { head, nonce }: { head: string; nonce: string },
): string =>
  `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${scriptPolicy(nonce, isInteractive)}; base-uri 'none'; form-action 'none'">
<meta name="viewport" content="width=device-width,user-scalable=no, initial-scale=${initialScale}">
${head}<style>body { display: flow-root; margin: 0; } ${css}</style>
</head>
${html}
<script nonce="${nonce}">${heightReport} ${script}</script>
</html>`;
