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
} from '../../app/component/icon/IconSet';
import { SvgMarkup } from '../../app/component/icon/SvgMarkup';
import { allergensSvg } from '../../app/resources/icons/allergensSvg';
import { DIET_SVG } from '../../app/resources/icons/dietSvg';
import * as featureSvg from '../../app/resources/icons/featureSvg';
import { SVGSource } from '../../app/resources/icons/SVGSource';
import { StyleUtil } from '../../app/shared/StyleUtil';

const { Color, FontStyle, scale } = StyleUtil;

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
  TolvikLogo: <TolvikLogo />,
  MemberLogo: <MemberLogo />,
  MemberSmallLogo: <MemberSmallLogo />,
  YKSmallLogo: <YKSmallLogo />,
};

const turned = { transform: [{ rotateZ: '180deg' }] };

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

interface MarkupTable {
  readonly [name: string]: string | MarkupTable;
}

const markupTables: Record<string, MarkupTable> = {
  Allergens: allergensSvg,
  Diets: DIET_SVG,
  'Markup groups': SVGSource,
  'Feature marks': { ...featureSvg },
};

const marksOf = (table: MarkupTable, path = ''): [name: string, mark: ReactNode][] =>
  Object.entries(table).flatMap(([key, value]) =>
    typeof value === 'string'
      ? [[path + key, <SvgMarkup key={key} xml={value} color={Color.Icon.Default} />]]
      : marksOf(value, `${path}${key}.`),
  );

export const Icons = () => (
  <>
    <Group title="Icons" marks={Object.entries(icons)} />
    <Group title="Looks" marks={Object.entries(variants)} />
    {Object.entries(markupTables).map(([title, table]) => (
      <Group key={title} title={title} marks={marksOf(table)} />
    ))}
  </>
);

interface GroupProps {
  title: string;
  marks: [name: string, mark: ReactNode][];
}

const Group = ({ title, marks }: GroupProps) => (
  <View style={styles.group}>
    <Text style={FontStyle.EyebrowSmallNew}>{title.toUpperCase()}</Text>
    <View style={styles.grid}>
      {marks.map(([name, mark]) => (
        <View key={name} style={styles.tile}>
          <View style={styles.ground}>{mark}</View>
          <Text style={[FontStyle.ParagraphXXSmall, styles.name]}>{name}</Text>
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  group: { marginBottom: scale(24) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginTop: scale(10) },
  tile: { width: '33.3%', alignItems: 'center', marginBottom: scale(12) },
  ground: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: scale(56),
    minWidth: scale(72),
    maxWidth: '96%',
    overflow: 'hidden',
    borderRadius: scale(12),
    // White marks show on it as well as dark ones.
    backgroundColor: Color.Surface.SoldOut,
  },
  name: { color: Color.Text.Subtle, fontSize: scale(9), textAlign: 'center' },
});
