import { View, type StyleProp, type ViewStyle } from 'react-native';
import { createIcon, type IconProps } from './createIcon';

const chevron = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M12.03 7.47A0.75 0.75 0 0 1 12.03 8.53L5.28 15.28A0.75 0.75 0 0 1 4.22 15.28 0.75 0.75 0 0 1 4.22 14.22L10.44 8 4.22 1.78A0.75 0.75 0 0 1 4.22 0.72 0.75 0.75 0 0 1 5.28 0.72L12.03 7.47Z" fill="currentColor" fill-rule="evenodd" clip-rule="evenodd"/>
</svg>`;

const smallChevron = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M10.53 7.47A0.75 0.75 0 0 1 10.53 8.53L6.78 12.28A0.75 0.75 0 0 1 5.72 12.28 0.75 0.75 0 0 1 5.72 11.22L8.94 8 5.72 4.78A0.75 0.75 0 0 1 5.72 3.72 0.75 0.75 0 0 1 6.78 3.72L10.53 7.47Z" fill="currentColor" fill-rule="evenodd" clip-rule="evenodd"/>
</svg>`;

const triangle = `<svg width="16" height="16" viewBox="0 0 16 16" fill="none" xmlns="http://www.w3.org/2000/svg">
  <path d="M11.54 6.36A0.6 0.6 0 0 1 11.44 7L8.44 10.3A0.6 0.6 0 0 1 7.56 10.3L4.56 7A0.6 0.6 0 0 1 5 6H11A0.6 0.6 0 0 1 11.54 6.36Z" fill="currentColor" fill-rule="evenodd" clip-rule="evenodd"/>
</svg>`;

const rotations = { right: '0deg', down: '90deg', left: '180deg', up: '270deg' } as const;

interface ChevronProps extends Omit<IconProps, 'style'> {
  direction?: keyof typeof rotations;
  /** Of the view around the chevron. */
  style?: StyleProp<ViewStyle>;
}

function createChevron(xml: string) {
  const PointingRight = createIcon(xml, { width: 16, height: 16 });
  return function Chevron({ direction = 'right', style, ...rest }: ChevronProps) {
    return (
      <View style={[{ transform: [{ rotate: rotations[direction] ?? rotations.right }] }, style]}>
        <PointingRight {...rest} />
      </View>
    );
  };
}

export const Chevron16 = createChevron(chevron);

export const ChevronSmallIcon = createChevron(smallChevron);

export const CaretSmall = createIcon(triangle, { width: 16, height: 16 });
