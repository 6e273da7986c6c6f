/*
 * Shows a tappable row that opens the system settings and, while it is mounted, reloads the
 * locations whenever the app becomes active again. The reload repeats the permission check, so a
 * permission granted in the settings reaches the store, and the list then stops showing this row.
 */
import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { actionsOf, dispatch } from '@/framework';
import { onAppStateChange } from '@/platform/native/appState';
import { hdrSvg } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

const { loadPickupList, openSystemSetting } = actionsOf('pickUpLocation');

/** Leads to the phone's settings, where the app can be allowed to know the position. */
export function LocationBanner() {
  useEffect(() => {
    // The settings lie outside the app, so becoming active is the sign that the customer may be
    // back. The argument false skips the wait meant for the page's entrance.
    const subscription = onAppStateChange((state) => {
      if (state === 'active') dispatch(loadPickupList(false));
    });
    // Without the removal, each banner that was ever shown would go on starting a search when the
    // app becomes active.
    return () => subscription.remove();
  }, []);

  return (
    <TouchableOpacity
      {...testID('enable_location_banner')}
      accessibilityRole="button"
      activeOpacity={0.7}
      style={styles.banner}
      onPress={() => dispatch(openSystemSetting())}
    >
      <CommonIcon xml={hdrSvg.enableLocation} width={36} height={36} />
      <Text style={styles.text}>Enable location to see locations closest to you.</Text>
      <CommonIcon xml={hdrSvg.rightArrow} width={16} height={16} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  banner: {
    marginHorizontal: scale(30),
    marginTop: scale(8),
    padding: scale(14),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    borderRadius: scale(8),
    backgroundColor: Color.Surface.Subdued,
  },
  text: { ...FontStyle.ParagraphXSmallMed, flex: 1 },
});
