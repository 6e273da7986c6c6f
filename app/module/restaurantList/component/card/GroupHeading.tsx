/*
 * Provides the headings for two groups of the restaurant list, paused and coming soon. Both fill
 * the same private layout of icon, title and explanation, and differ in their fixed texts and test
 * id prefix. The coming-soon heading adds a line with the number of restaurants, which the caller
 * has to count.
 */
import { type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Resources } from '@/resources';
import { dinnerRushSVG } from '@/resources/icons/featureSvg';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { RestaurantTitle } from '../../delivery/type';

/**
 * The icon is a ready element because one heading passes an SVG and the other a bitmap image, each
 * already sized.
 */
interface GroupHeadingProps {
  icon: ReactNode;
  title: string;
  text: string;
  /** Prefix of the test ids. */
  name: string;
}

/**
 * The name yields two test ids: "coming_soon" gives "coming_soon_title_on_rlp" and
 * "coming_soon_text_on_rlp".
 */
const GroupHeading = ({ icon, title, text, name }: GroupHeadingProps) => (
  <View style={styles.heading}>
    <View style={styles.row}>
      {icon}
      <Text {...testID(`${name}_title_on_rlp`)} role="heading" style={styles.title}>
        {title}
      </Text>
    </View>
    <Text {...testID(`${name}_text_on_rlp`)} style={styles.text}>
      {text}
    </Text>
  </View>
);

/** The heading over the restaurants that are too busy. */
export const PausedHeading = () => (
  <GroupHeading
    icon={<CommonIcon xml={dinnerRushSVG} width={24} height={24} color="Interactive.Decorative" />}
    title="Paused for now"
    text="Some restaurants are experiencing high demand. Browse available restaurants above to order now."
    name="paused_for_now"
  />
);

/**
 * Printed as given in front of the title constant, so 3 reads "3" followed by that title. Zero is
 * not treated specially and would show as "0", so whether the heading appears at all is up to the
 * caller.
 */
interface ComingSoonHeadingProps {
  count: number;
}

/** The heading over the coming-soon restaurants. */
export const ComingSoonHeading = ({ count }: ComingSoonHeadingProps) => (
  <>
    <GroupHeading
      icon={<Image source={Resources.icons.rlp.clock} style={styles.clock} />}
      title="Coming Soon"
      text="Get notified when these restaurants open in your area so you can be the first to try it"
      name="coming_soon"
    />
    <Text {...testID('coming_soon_count_on_rlp')} style={styles.count}>
      {`${count} ${RestaurantTitle.COMING_SOON}`}
    </Text>
  </>
);

/**
 * The bottom padding of heading separates it from what follows, which is the count line under
 * Coming Soon and the caller's content under Paused.
 */
const styles = StyleSheet.create({
  heading: { paddingTop: scale(16), paddingBottom: scale(20) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  clock: { width: scale(24), height: scale(24) },
  title: FontStyle.HeadingXSmall,
  text: { ...FontStyle.ParagraphXSmall, marginTop: scale(8), color: CommonStyles.Text.Subdued },
  count: { ...FontStyle.EyebrowSmallAlt, marginBottom: scale(16) },
});
