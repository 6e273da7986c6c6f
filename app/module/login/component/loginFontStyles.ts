import { FontStyle } from '@/shared/FontStyle';

export const loginFontStyles = {
  title: FontStyle.HeadingMedium,
  description: FontStyle.ParagraphSmall,
  resendCode: FontStyle.InteractiveSmall,
} as const;
