/*
 * Draws the placeholder of either menu while it loads, as a column of shimmering blocks. The
 * helpers write shapes as SVG path data in a design 375 units wide, PAGES stacks them into blocks,
 * and the component turns each block into one path over a Sheen.
 */
import { ScrollView } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Sheen } from '@/component/Skeleton/Sheen';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

/** Shapes in design units, as path data. */
interface Block {
  height: number;
  shapes: readonly string[];
}

const WIDTH = 375;

/**
 * Draws right, down and back left, then closes: bar(25, 16, 120, 120) gives 'M25
 * 16h120v120h-120z'.
 */
const bar = (x: number, y: number, width: number, height: number) =>
  `M${x} ${y}h${width}v${height}h${-width}z`;

const centredBar = (y: number, width: number, height: number) => bar((WIDTH - width) / 2, y, width, height);

/**
 * Two half circles, since a single arc can't end where it starts. It begins at the leftmost point:
 * circle(65, 112, 40) starts at 25, runs to 105 and returns.
 */
const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

const card: Block = {
  height: 169,
  shapes: [
    bar(25, 16, 120, 120),
    bar(161, 16, 108, 24),
    bar(161, 56, 189, 40),
    bar(161, 112, 189, 24),
    bar(25, 152, 325, 1),
  ],
};

const cards = (length: number) => Array.from({ length }, () => card);

const PAGES = {
  oneTime: [
    { height: 415, shapes: [bar(0, 0, WIDTH, 415)] },
    { height: 184, shapes: [centredBar(24, 157, 24), ...[65, 187.5, 310].map((x) => circle(x, 112, 40))] },
    ...cards(6),
  ],
  subscriber: [
    { height: 121, shapes: [centredBar(47, 79, 32)] },
    {
      height: 150,
      shapes: [...[58.5, 144.5, 230.5, 316.5].map((x) => circle(x, 35, 35)), centredBar(94, 157, 24)],
    },
    ...cards(4),
  ],
} satisfies Record<string, Block[]>;

/**
 * The path starts with a rectangle over the whole block. Under the even-odd rule the shapes inside
 * it become holes, through which the Sheen shows, so shapes mustn't overlap one another.
 */
export const MenuSkeleton = ({ page }: { page: keyof typeof PAGES }) => (
  <ScrollView showsVerticalScrollIndicator={false}>
    {PAGES[page].map(({ height, shapes }, index) => (
      <Sheen key={index} width={CommonStyles.width} height={scale(height)} duration={1000} rest={1000}>
        <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${height}`} preserveAspectRatio="none">
          <Path
            d={[bar(0, 0, WIDTH, height), ...shapes].join('')}
            fill={Color.Background.Default}
            fillRule="evenodd"
          />
        </Svg>
      </Sheen>
    ))}
  </ScrollView>
);
