import { CommonIcon } from './CommonIcon';
import type { IconProps } from './createIcon';

const minus = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M3 7.25H13A0.75 0.75 0 0 1 13.75 8 0.75 0.75 0 0 1 13 8.75H3A0.75 0.75 0 0 1 2.25 8 0.75 0.75 0 0 1 3 7.25Z" fill="currentColor"/>
</svg>`;

const plus = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M8.75 7.25H13A0.75 0.75 0 0 1 13.75 8 0.75 0.75 0 0 1 13 8.75H8.75V13A0.75 0.75 0 0 1 8 13.75 0.75 0.75 0 0 1 7.25 13V8.75H3A0.75 0.75 0 0 1 2.25 8 0.75 0.75 0 0 1 3 7.25H7.25V3A0.75 0.75 0 0 1 8 2.25 0.75 0.75 0 0 1 8.75 3V7.25Z" fill="currentColor"/>
</svg>`;

const ringedMinus = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M12 24A12 12 0 0 1 3.51 3.51 12 12 0 0 1 24 12 12 12 0 0 1 12 24ZM12 22A10 10 0 0 0 19.07 4.93 10 10 0 0 0 2 12 10 10 0 0 0 12 22Z" fill="currentColor"/>
  <path d="M7 11H17A1 1 0 0 1 18 12 1 1 0 0 1 17 13H7A1 1 0 0 1 6 12 1 1 0 0 1 7 11Z" fill="currentColor"/>
</svg>`;

const ringedPlus = `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
  <circle cx="12" cy="12" r="12" fill="white"/>
  <path d="M12 24A12 12 0 0 1 3.51 3.51 12 12 0 0 1 24 12 12 12 0 0 1 12 24ZM12 22A10 10 0 0 0 19.07 4.93 10 10 0 0 0 2 12 10 10 0 0 0 12 22Z" fill="currentColor"/>
  <path d="M13 11H17A1 1 0 0 1 18 12 1 1 0 0 1 17 13H13V17A1 1 0 0 1 12 18 1 1 0 0 1 11 17V13H7A1 1 0 0 1 6 12 1 1 0 0 1 7 11H11V7A1 1 0 0 1 12 6 1 1 0 0 1 13 7V11Z" fill="currentColor"/>
</svg>`;

interface QuantityIconProps extends Omit<IconProps, 'color' | 'width' | 'height'> {
  type?: 'plus' | 'minus';
  size?: 'small' | 'default';
  isCircle?: boolean;
  disabled?: boolean;
}

export function QuantityIcon({ type, size, isCircle, disabled, ...rest }: QuantityIconProps) {
  const [plain, ringed] = type === 'plus' ? [plus, ringedPlus] : [minus, ringedMinus];
  const side = size === 'small' ? 16 : 24;
  return (
    <CommonIcon
      {...rest}
      xml={isCircle ? ringed : plain}
      width={side}
      height={side}
      color={disabled ? 'Text.Disabled' : 'Icon.Default'}
    />
  );
}
