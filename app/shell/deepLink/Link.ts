/** A link's parameters by name, and its path under `id`. */
export type LinkValues = Readonly<Partial<Record<string, string>>>;

/** What the phone hands over with a link; the app adds the last three. */
export interface LinkData {
  /** A full URL, from the marketing messages. */
  readonly tolvik_deep_link?: string;
  readonly '+clicked_branch_link'?: unknown;
  /** A URL without its scheme, from the deep-link service. */
  readonly $deeplink_path?: string;
  readonly order_type?: string;
  readonly event?: string;
  /** JSON text of `LinkValues`. */
  readonly value?: string;
  readonly source?: 'braze' | 'branch';
}
