/*
 * Names the font styles that the login pages share; the two block styles are spread into new
 * objects, so their red colour and line height don't reach the shared `FontStyle` entries.
 */
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

export const loginFontStyles = {
  title: FontStyle.HeadingMedium,
  description: FontStyle.ParagraphSmall,
  descriptionLink: FontStyle.InteractiveSmallInline,
  tip: FontStyle.ParagraphXSmall,
  tipLink: FontStyle.InteractiveXSmallInline,
  resendCode: FontStyle.InteractiveSmall,
  block: { ...FontStyle.ParagraphSmall, color: CommonStyles.color.redAccent },
  strongBlock: { ...FontStyle.ParagraphSmallMed, lineHeight: scale(24), color: CommonStyles.color.redAccent },
} as const;
