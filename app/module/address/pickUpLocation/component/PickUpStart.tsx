/*
 * Lays out the map with a rounded panel beneath it. The picked location decides the panel: none
 * gives the suggestions, a coming-soon one its own card, any other the card that takes orders. The
 * location actions pass through `PickUpStart` and `Cards`, and the coming-soon card takes only
 * `onSwitchMap` of them.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useModuleState } from '@/framework';
import { HDRTypes, type HdrItemRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';
import type { LocationActions } from '../hooks';
import { PickUpMap } from './PickUpMap';
import { RenderActiveItem } from './RenderActiveItem';
import { RenderComingSoonItem } from './RenderComingSoonItem';
import { SearchError } from './SearchError';
import { SuggestedHDRs } from './SuggestedHDRs';

interface CardsProps extends LocationActions {
  suggestedHDRs: readonly HdrItemRecord[];
  activeHDR: HdrItemRecord | null;
}

interface PickUpStartProps extends CardsProps {
  locations: readonly HdrItemRecord[];
  touchPin: (location: HdrItemRecord) => void;
}

function Cards({ suggestedHDRs, activeHDR, ...actions }: CardsProps) {
  if (!activeHDR) {
    return <SuggestedHDRs {...actions} list={suggestedHDRs} />;
  }
  return activeHDR.type === HDRTypes.COMING_SOON ? (
    <RenderComingSoonItem item={activeHDR} onSwitchMap={actions.onSwitchMap} />
  ) : (
    <RenderActiveItem {...actions} isShowMap item={activeHDR} />
  );
}

/** The map of all locations, over the picked one's card or, until one is picked, over the suggestions. */
export function PickUpStart({ locations, touchPin, ...cards }: PickUpStartProps) {
  // Counts only while `locations` is empty: a failure with locations on hand shows no error.
  const { hasFailed } = useModuleState('pickUpLocation', ['hasFailed']);
  const { bottom } = useSafeAreaInsets();
  // Without a pick the map gets the first suggestion as its active one, but `cards.activeHDR`
  // stays null, so `Cards` still lists all suggestions. With neither, this is null and the panel
  // holds no card.
  const shown = cards.activeHDR ?? cards.suggestedHDRs[0] ?? null;

  return (
    <View style={styles.frame}>
      <View style={styles.map}>
        <PickUpMap activeHDR={shown} list={locations} touchPin={touchPin} setShowMap={cards.setShowMap} />
      </View>
      <View style={[styles.panel, { paddingBottom: bottom }]}>
        {shown && <Cards {...cards} />}
        {hasFailed && locations.length === 0 && <SearchError />}
      </View>
    </View>
  );
}

/**
 * Both the panel's corner radius and the map's negative bottom margin, so that the map's box
 * reaches behind the rounded corners; the two have to change together.
 */
const radius = scale(16);

const styles = StyleSheet.create({
  frame: { flex: 1 },
  // Shows while there is no map.
  map: { flex: 1, marginBottom: -radius, backgroundColor: Color.Background.Subdued },
  panel: {
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
    backgroundColor: Color.Background.Default,
  },
});
