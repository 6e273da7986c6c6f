/*
 * Renders a banner whose button opens the list of organizations. The page's route params go along
 * unchanged, together with a source that names the pickup list as the place the customer came
 * from.
 */
import { StyleSheet, View } from 'react-native';
import { Button, testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { hdrSvg } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { type AddressRouteParams, TolvikSpotListPageSource } from '../../common/type';
import { openTolvikSpots } from '../../tolvikSpot/navigation';

interface TolvikSpotBannerProps {
  /** The route params of the page that shows the locations. */
  params: AddressRouteParams;
}

/** Leads to the organisations whose people get their orders in one batch. */
export function TolvikSpotBanner({ params }: TolvikSpotBannerProps) {
  const openList = () => openTolvikSpots(params, TolvikSpotListPageSource.PickupList);

  // The description is a string in braces because plain JSX text would fold the line break into a
  // space, while the `\n` of a string is kept.
  return (
    <View {...testID('tolvik_spot_banner')} style={styles.banner}>
      <Text style={styles.title}>TOLVIK SPOT</Text>
      <Text {...testID('tolvik_spot_banner_desc')} style={styles.text}>
        {'We partner with organizations to\ndeliver their orders in one batch'}
      </Text>
      <Button
        type="outlined"
        size="small"
        innerTestID="find_your_org_btn"
        style={styles.button}
        onPress={guarded(openList)}
      >
        Find your organization
      </Button>
      <CommonIcon xml={hdrSvg.hdrHouseIcon} width={61} height={77} style={styles.house} />
    </View>
  );
}

/**
 * The house stands in the normal flow below the button, so its top margin adds to the banner's
 * height. Its own width and height are fixed and don't go through `scale`, unlike the margin above
 * it.
 */
const styles = StyleSheet.create({
  banner: {
    marginHorizontal: scale(30),
    marginVertical: scale(24),
    padding: scale(20),
    borderRadius: scale(8),
    backgroundColor: Color.Surface.Subdued,
  },
  title: FontStyle.EyebrowSmallNew,
  text: { ...FontStyle.ParagraphXSmall, marginTop: scale(6) },
  button: { width: scale(192), marginTop: scale(16) },
  house: { alignSelf: 'flex-end', marginTop: scale(59) },
});
