const frame = { flex: 1, width: '100%', border: 0 } as const;

/** The sandbox keeps the page away from the app, as a phone's web view does. */
export const WebPage = ({ url }: { url: string }) => (
  <iframe title="Web page" src={url} sandbox="allow-scripts allow-forms" style={frame} />
);
