/*
 * Shows a text sample for each CommonStyles entry that is an object with a fontSize, skipping the
 * rest.
 */
import { CommonStyles } from '@/shared/CommonStyles';
import { TextSample } from './TextSample';

export const CommonTextStyles = () =>
  Object.entries(CommonStyles).map(
    ([name, style]) =>
      typeof style === 'object' &&
      'fontSize' in style && (
        <TextSample key={name} name={name} style={style} words="Miso salmon with rice" />
      ),
  );
