/*
 * Shows the document in a frame and leaves its rendering to the browser.
 */
import type { PdfViewProps } from './PdfView';

const frame = { flex: 1, width: '100%', border: 0 } as const;

export const PdfView = ({ url }: PdfViewProps) => <iframe title="Document" src={url} style={frame} />;
