/*
 * Shows the app's icons as a grid of named tiles: first the components with default props, then
 * chosen variants, then the marks kept as SVG text. Names drive the rest: each is the React key,
 * the caption and what Tile looks up to choose a light or a dark ground. The first two groups are
 * ready elements that go through tilesOf, while the marks are drawn from their XML through
 * SvgMarkup.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  BottomTabIcon,
  CaretSmall,
  Check16,
  CheckboxActive,
  CheckboxIcon,
  CheckCircleFill,
  Chevron16,
  ChevronSmallIcon,
  Clock,
  CurrentLocation,
  FastDeliveryTime,
  MapPin,
  MemberLogo,
  MemberSmallLogo,
  Menu24,
  MPPickupIcon,
  Payment24,
  Phone24,
  PickupTip,
  QuantityIcon,
  SearchIcon,
  SettingsIcon,
  ShareIcon,
  Star,
  StorefrontSmall,
  SupportIcon,
  Thumb,
  TolvikLogo,
  TolvikSmallLogo,
  TolvikSpot,
  TooltipIcon,
  X12,
  X16,
  XCircleFill,
  YKSmallLogo,
  YKStar,
  YKStarFill,
} from '@/component/icon/IconSet';
import { SvgMarkup } from '@/component/icon/SvgMarkup';
import { StyleUtil } from '@/shared/StyleUtil';
import { marks } from './marks';

/**
 * These functions are taken off StyleUtil and called bare, so they must work without "this".
 */
const { Color, FontStyle, scale, roundToNearestPixel } = StyleUtil;

/**
 * The elements are made once, as the module loads, and reused on each render. A key that is also
 * in onDark must match it letter for letter, as 'ShareIcon' does, or the tile gets the usual light
 * ground.
 */
const icons: Record<string, ReactNode> = {
  SearchIcon: <SearchIcon />,
  Clock: <Clock />,
  FastDeliveryTime: <FastDeliveryTime />,
  Thumb: <Thumb />,
  Star: <Star />,
  YKStar: <YKStar />,
  YKStarFill: <YKStarFill />,
  MPPickupIcon: <MPPickupIcon />,
  TolvikSpot: <TolvikSpot />,
  MapPin: <MapPin />,
  CurrentLocation: <CurrentLocation />,
  PickupTip: <PickupTip />,
  StorefrontSmall: <StorefrontSmall />,
  Menu24: <Menu24 />,
  Payment24: <Payment24 />,
  Phone24: <Phone24 />,
  SupportIcon: <SupportIcon />,
  SettingsIcon: <SettingsIcon />,
  ShareIcon: <ShareIcon />,
  CaretSmall: <CaretSmall />,
  Chevron16: <Chevron16 />,
  ChevronSmallIcon: <ChevronSmallIcon />,
  X12: <X12 />,
  X16: <X16 />,
  XCircleFill: <XCircleFill />,
  Check16: <Check16 />,
  CheckCircleFill: <CheckCircleFill />,
  CheckboxActive: <CheckboxActive />,
  CheckboxIcon: <CheckboxIcon />,
  TooltipIcon: <TooltipIcon />,
  TolvikSmallLogo: <TolvikSmallLogo />,
  TolvikLogo: <TolvikLogo color="Icon.Dietary" />,
  MemberLogo: <MemberLogo />,
  MemberSmallLogo: <MemberSmallLogo />,
  YKSmallLogo: <YKSmallLogo />,
};

/**
 * Must stand before variants, whose elements read it while the module loads.
 */
const turned = { transform: [{ rotateZ: '180deg' }] };

/**
 * Looks that depend on props, with one entry for each. The tabs come in pairs, unselected and
 * selected, so that the two can be compared side by side.
 */
const variants: Record<string, ReactNode> = {
  'Quantity +': <QuantityIcon type="plus" />,
  'Quantity -': <QuantityIcon type="minus" />,
  'Quantity + ringed': <QuantityIcon type="plus" isCircle />,
  'Quantity - ringed': <QuantityIcon type="minus" isCircle />,
  'Quantity small': <QuantityIcon type="plus" isCircle size="small" />,
  'Quantity disabled': <QuantityIcon type="plus" isCircle disabled />,
  'Home tab': <BottomTabIcon name="Home" focused={false} />,
  'Home tab selected': <BottomTabIcon name="Home" focused />,
  'Restaurants tab': <BottomTabIcon name="Restaurants" focused={false} />,
  'Restaurants tab selected': <BottomTabIcon name="Restaurants" focused />,
  'Yarrowby tab': <BottomTabIcon name="Yarrowby" focused={false} />,
  'Yarrowby tab selected': <BottomTabIcon name="Yarrowby" focused />,
  'Account tab': <BottomTabIcon name="Account" focused={false} />,
  'Account tab selected': <BottomTabIcon name="Account" focused />,
  'Tooltip help': <TooltipIcon type="help" />,
  'Tooltip caution': <TooltipIcon type="caution" color="Icon.Critical" />,
  'Tooltip alert': <TooltipIcon type="alert" color="Icon.Critical" />,
  'Check box selected': <CheckboxIcon selected />,
  'Check box filled': <CheckboxIcon selected isFill />,
  'X16 ringed': <X16 isCycle />,
  'Thumb turned': <Thumb override={turned} />,
  'Chevron down': <Chevron16 direction="down" />,
  'Chevron left': <Chevron16 direction="left" />,
  'Chevron up': <Chevron16 direction="up" />,
};

// Light marks, made for dark grounds.
const onDark = new Set([
  'ShareIcon',
  'TolvikLogo',
  'o2eTimeIconSVG',
  'common.sandClock',
  'common.scheduleBanner',
  'order.instructionRectangle',
  'payment.paymentMethod.giftCard',
]);

/**
 * Uses tilesOf, Group and Tile before the lines that define them. That works because they are
 * first called on render, after the whole module has loaded; calling them at the top level up here
 * would throw. Names must be unique within a group of marks, since they are its keys.
 */
export const Icons = () => (
  <>
    <Group title="Icons">{tilesOf(icons)}</Group>
    <Group title="Looks">{tilesOf(variants)}</Group>
    {Object.entries(marks).map(([title, group]) => (
      <Group key={title} title={title}>
        {group.map(({ name, xml }) => (
          <Tile key={name} name={name}>
            <SvgMarkup xml={xml} color={Color.Icon.Default} />
          </Tile>
        ))}
      </Group>
    ))}
  </>
);

/**
 * The parameter hides the module's own icons table, so this works on whichever table is passed in,
 * variants included.
 */
const tilesOf = (icons: Record<string, ReactNode>) =>
  Object.entries(icons).map(([name, icon]) => (
    <Tile key={name} name={name}>
      {icon}
    </Tile>
  ));

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.group}>
    <Text style={FontStyle.EyebrowSmallNew}>{title.toUpperCase()}</Text>
    <View style={styles.grid}>{children}</View>
  </View>
);

/**
 * The caption gets a zero-width space after each dot, so 'payment.paymentMethod.giftCard' can
 * break into three parts without a visible change. The lookup in onDark uses the plain name,
 * before that change.
 */
const Tile = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.tile}>
    <View style={[styles.ground, onDark.has(name) && styles.dark]}>{children}</View>
    <Text style={[FontStyle.ParagraphXXSmall, styles.name]}>{name.replaceAll('.', '.\u200b')}</Text>
  </View>
);

/**
 * Tiles start at the minimum width and grow to share what is left of their row, so a last row with
 * fewer tiles has wider ones. The dark entry comes after ground in Tile's style list, so its
 * background wins while the border and size stay.
 */
const styles = StyleSheet.create({
  group: { marginBottom: scale(24) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(10), marginTop: scale(10) },
  tile: { flexGrow: 1, minWidth: scale(96) },
  ground: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: scale(64),
    padding: scale(8),
    borderRadius: scale(12),
    borderWidth: roundToNearestPixel(1),
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  dark: { backgroundColor: Color.Icon.Default },
  // A long name breaks instead of widening its tile.
  name: { color: Color.Text.Subtle, textAlign: 'center', width: 0, minWidth: '100%' },
});
