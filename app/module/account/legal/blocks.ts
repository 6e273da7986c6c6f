export type LegalPage = 'Terms' | 'PrivacyPolicy';

/** Where a link leads: to the other legal text, to the phone's browser, or to a section of the same text. */
export type LinkTarget = { page: LegalPage } | { url: string } | { section: number };

export interface StyledSpan {
  text: string;
  isBold?: boolean;
  isUnderlined?: boolean;
  target?: LinkTarget;
}

export type Span = string | StyledSpan;

export interface Block {
  /** A "lead" introduces a list and has no gap below it; a "line" has none either. */
  kind: 'paragraph' | 'lead' | 'title' | 'subtitle' | 'dot' | 'bullet' | 'subBullet' | 'line' | 'blank';
  spans: readonly Span[];
  /** Set on a section's title; the first section is 0. */
  section?: number;
}

export interface Section {
  title: string;
  titleTarget?: LinkTarget;
  blocks: readonly Block[];
}

const block =
  (kind: Block['kind']) =>
  (...spans: Span[]): Block => ({ kind, spans });

export const paragraph = block('paragraph');
export const lead = block('lead');
export const notice = block('title');
export const subtitle = block('subtitle');
export const dot = block('dot');
export const bullet = block('bullet');
export const subBullet = block('subBullet');
export const line = block('line');
export const blank = block('blank')();

export const dots = (...texts: string[]): Block[] => texts.map((text) => dot(text));

export const bold = (text: string): StyledSpan => ({ text, isBold: true });
export const underlined = (text: string): StyledSpan => ({ text, isUnderlined: true });
export const link = (text: string, target: LinkTarget): StyledSpan => ({ ...underlined(text), target });

/** A paragraph that opens with a bold label. */
export const labelled = (label: string, ...spans: Span[]): Block => paragraph(bold(`${label} `), ...spans);

export const section = (title: string, ...blocks: (Block | string)[]): Section => ({
  title,
  blocks: blocks.map((one) => (typeof one === 'string' ? paragraph(one) : one)),
});

/** The sections' blocks, each run under its numbered title. */
export const numbered = (sections: readonly Section[], formatTitle = (title: string) => title): Block[] =>
  sections.flatMap(({ title, titleTarget: target, blocks }, index) => [
    { kind: 'title', spans: [{ text: `${index + 1}. ${formatTitle(title)}`, target }], section: index },
    ...blocks,
  ]);
