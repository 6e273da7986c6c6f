import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { scale } from '@/shared/scale';
import {
  AllergensIcon,
  Chevron16,
  ColorUtil,
  CurrentLocation,
  DietIcon,
  MemberSmallLogo,
  QuantityIcon,
  SearchIcon,
  Thumb,
  TolvikSpot,
  YKSmallLogo,
} from './IconSet';

function renderedProps(icon: ReactElement) {
  render(icon);
  return screen.root.props;
}

it.each([
  ['Icon.Default', '#044123'],
  ['Text.Disabled', 'rgba(35, 31, 32, 0.4)'],
  ['Icon.Default.Pressed', '#044123'],
  ['Icon', undefined],
  ['Icon.constructor', undefined],
  ['constructor.name', undefined],
  ['#044123', undefined],
])('the colour of %s is %s', (token, color) => {
  expect(ColorUtil.getColor(token)).toBe(color);
});

it.each([
  { given: 'no properties', icon: <SearchIcon />, size: [24, 24], color: '#044123' },
  { given: 'a view box of another size', icon: <CurrentLocation />, size: [16, 16], color: '#044123' },
  { given: 'only one size', icon: <Thumb width={20} />, size: [20, 24], color: '#044123' },
  { given: 'a size of 0', icon: <SearchIcon width={0} />, size: [0, 24], color: '#044123' },
  { given: 'a token', icon: <SearchIcon color="Icon.Critical" />, size: [24, 24], color: '#C42747' },
  { given: 'a colour of its own', icon: <MemberSmallLogo />, size: [32, 32], color: '#F59A1E' },
  { given: 'another colour', icon: <YKSmallLogo color="Icon.Grey" />, size: [19.35, 23.9], color: '#7A7572' },
  {
    given: 'a colour it ignores',
    icon: <TolvikSpot color="Icon.Critical" />,
    size: [16, 16],
    color: '#044123',
  },
  {
    given: 'a colour value',
    icon: <QuantityIcon override={{ color: '#fff' }} />,
    size: [24, 24],
    color: '#fff',
  },
  {
    given: 'a wide diet',
    icon: <DietIcon dietName="GLUTEN_FREE_OPTIONAL" width={24} />,
    size: [55, 24],
    color: '#044123',
  },
  {
    given: 'an allergen',
    icon: <AllergensIcon allergenName="Tree Nuts" />,
    size: [16, 16],
    color: '#C42747',
  },
])('an icon given $given', ({ icon, size: [width, height], color }) => {
  expect(renderedProps(icon)).toMatchObject({ bbWidth: scale(width), bbHeight: scale(height), color });
});

it('takes the sizes of an override as they are and its margins as a style', () => {
  const { bbWidth, bbHeight, style } = renderedProps(<SearchIcon override={{ width: 30, marginRight: 8 }} />);
  expect([bbWidth, bbHeight]).toEqual([30, scale(24)]);
  expect(StyleSheet.flatten(style)).toMatchObject({ marginRight: 8 });
});

it('renders nothing for a name without a mark', () => {
  render(
    <>
      <AllergensIcon allergenName="tree nuts" />
      <AllergensIcon allergenName="constructor" />
      <DietIcon dietName="vegan" />
      <DietIcon />
    </>,
  );
  expect(screen.toJSON()).toBeNull();
});

it('turns a chevron clockwise, then applies the style of the caller', () => {
  const { style } = renderedProps(<Chevron16 direction="down" style={{ marginLeft: 4 }} />);
  expect(style).toEqual([{ transform: [{ rotate: '90deg' }] }, { marginLeft: 4 }]);
});

it('gives marks that stand side by side ids of their own', () => {
  render(
    <>
      <AllergensIcon allergenName="Eggs" />
      <AllergensIcon allergenName="Peanuts" />
    </>,
  );
  const regions = screen.UNSAFE_root.findAll(({ type }) => String(type) === 'RNSVGClipPath');
  const clipped = screen.UNSAFE_root.findAll(
    ({ type, props }) => String(type) === 'RNSVGGroup' && props.clipPath,
  );
  const ids = regions.map(({ props }) => props.name);
  expect(new Set(ids).size).toBe(2);
  expect(clipped.map(({ props }) => props.clipPath)).toEqual(ids);
});
