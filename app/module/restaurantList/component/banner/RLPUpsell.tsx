/*
 * Ends a list with a prompt to choose another location, or with empty space of a fixed height. The
 * source prop steers everything: whether spot info is required, whether extra bottom room is
 * added, and which address source the button hands on. A press goes through chooseLocation, which
 * logs first and then asks the main module to open address selection.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Button, Text, testID } from '@/component';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { RLPEvent, RLPUpsellSource } from '@/service/RLPEvent';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { AddressSource } from '@/shared/vocabulary';
import { currentList } from '../../currentList';

/** Whether a bar or a banner lies over the end of the list. */
function useIsCovered(): boolean {
  const { cart, credit, rlp } = useModuleState({
    cart: ['cartInfo'],
    credit: ['totalCredit'],
    rlp: ['rlpScheduleBannerToggle'],
  });
  // One condition is enough. A cart counts once it has an id, and credit counts from 1 upwards
  // with a missing value taken as 0, so 0.99 does not cover the list while 1 does.
  return !!cart.cartInfo.cart_id || (credit.totalCredit ?? 0) >= 1 || rlp.rlpScheduleBannerToggle;
}

interface RLPUpsellProps {
  source: RLPUpsellSource;
}

function chooseLocation(source: RLPUpsellSource): void {
  // Read at the moment of the press rather than at render, so the event names the list that is
  // current then. Missing fields are logged as empty strings.
  const { hdrId = '', hdrName = '' } = currentList();
  RLPEvent.chooseLocationClicked(hdrId, hdrName, source);
  // Only the dispatch passes through the double-press guard; the event above is logged on each
  // call.
  PreventDoublePress.onPress(() =>
    dispatch(
      actionsOf('main').onSelectAddress(
        source === RLPUpsellSource.RLP ? AddressSource.Default : AddressSource.SearchResultPage,
      ),
    ),
  );
}

/** At an organisation's delivery point, links to more restaurants; elsewhere it is only a spacer. */
export function RLPUpsell({ source }: RLPUpsellProps) {
  const { tolvikSpotInfo } = useModuleState('restaurant', ['tolvikSpotInfo']);
  const isCovered = useIsCovered();
  const isOnList = source === RLPUpsellSource.RLP;
  // Other sources skip this check and show the prompt even without spot info.
  if (isOnList && !tolvikSpotInfo) {
    return <View style={styles.space} />;
  }
  return (
    <View
      {...testID('spot_upsell_section_on_rlp')}
      style={[styles.block, isOnList && isCovered && styles.covered]}
    >
      <Image source={Resources.imgs.rlp.upsell} style={styles.image} />
      <Text role="heading" style={styles.heading}>
        Looking for more options?
      </Text>
      <Text style={styles.text}>{PromptConfig.SPOT_CLOSED_DESC}</Text>
      <Button
        type="outlined"
        size="small"
        textTransform="none"
        innerTestID="choose_a_location_btn"
        style={styles.button}
        onPress={() => chooseLocation(source)}
      >
        Choose a location
      </Button>
    </View>
  );
}

/**
 * The image is absolute and takes no room in the column: it runs from -28 to 22, so the top
 * padding of 34 leaves 12 above the heading, and the top margin of 52 holds the part that sticks
 * out. The covered style comes later in the style array and replaces the bottom padding of 29 with
 * 67, which adds 38, the same height as the spacer.
 */
const styles = StyleSheet.create({
  space: { height: scale(38) },
  block: {
    alignItems: 'center',
    marginTop: scale(52),
    paddingTop: scale(34),
    paddingHorizontal: CommonStyles.padding,
    paddingBottom: scale(29),
    backgroundColor: CommonStyles.Surface.Default,
  },
  covered: { paddingBottom: scale(67) },
  image: { position: 'absolute', top: scale(-28), width: scale(105), height: scale(50) },
  heading: { ...FontStyle.HeadingXXSmall, textAlign: 'center' },
  text: {
    ...FontStyle.ParagraphXSmall,
    marginTop: scale(4),
    marginBottom: scale(16),
    textAlign: 'center',
    color: CommonStyles.Text.Subdued,
  },
  button: { width: scale(150) },
});
