import type { ImageSourcePropType } from 'react-native';
import { Resources } from '@/resources';
import { scale } from '@/shared/scale';
import { SpiceLevelView, type TolvikYarrowbySpiceLevelView } from '@/shared/vocabulary';

export type SpiceLevel = SpiceLevelView | TolvikYarrowbySpiceLevelView;

interface SpicyLevelData {
  source: ImageSourcePropType;
  imageStyle: { width: number; height: number };
}

const chili = (source: ImageSourcePropType, width: number): SpicyLevelData => ({
  source,
  imageStyle: { width: scale(width), height: scale(20) },
});

/** The chili image of a dish or a recipe, and its size. */
export function getSpicyLevelData(level: SpiceLevel): SpicyLevelData {
  const { hot, medium, mild } = Resources.icons.chili;
  switch (level) {
    case SpiceLevelView.HOT:
      return chili(hot, 25);
    case SpiceLevelView.MEDIUM:
      return chili(medium, 19);
    default:
      return chili(mild, 14);
  }
}
