/*
 * Shows a restaurant's name, description, address, phone and opening hours in a sheet, all read
 * from moreInfoResponse in the mpRestaurantDetail state. Address, phone and hours each get a block
 * of their own, which is dropped when its data is absent, so a restaurant with little information
 * simply gets a shorter sheet.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Phone24, Text } from '@/component';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { showMapAppChooser } from '@/component/MapAppChooser/showMapAppChooser';
import { useModuleState } from '@/framework';
import type { OperatingDays } from '@/module/restaurantDetail/type';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { PhoneActionUtil } from '@/shared/PhoneActionUtil';
import { PhoneUtil } from '@/shared/PhoneUtil';
import { scale } from '@/shared/scale';
import { MPDPadding } from '../rowHeights';
import { SheetHead } from './SheetHead';

/**
 * Draws its own rule and spacing above its content, so leaving out a block also removes its
 * separator and no double line remains.
 */
const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.block}>
    <Text style={FontStyle.EyebrowSmallAlt}>{title}</Text>
    {children}
  </View>
);

/**
 * Puts each serving period on its own line, so two periods give two lines beside one day. The ||
 * covers two cases at once: service_hours missing, which gives undefined, and an empty list, which
 * joins to an empty string. Both read "Closed".
 */
const hoursText = ({ service_hours }: OperatingDays): string =>
  service_hours?.map((hours) => `${hours.formatted_start_time} - ${hours.formatted_end_time}`).join('\n') ||
  'Closed';

export function MPDMoreInfoModal({ onDismiss }: { onDismiss: () => void }) {
  const { moreInfoResponse: info } = useModuleState('mpRestaurantDetail', ['moreInfoResponse']);
  // The sheet renders nothing at all, not even its head, while there is no response in the state.
  if (!info) return null;
  const { address_info: address, phone, operating_hours: days } = info;

  // The tests on phone and on the number of days are turned into booleans with !!, because React
  // Native would otherwise try to render an empty string or a 0 straight into a View, where text
  // isn't allowed. The location is handed to the map chooser as it came, with an empty title if
  // the address has no formatted text.
  return (
    <View style={[sheetStyles.sheet, styles.sheet]}>
      <SheetHead title="MORE INFO" onClose={onDismiss} />
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={FontStyle.HeadingXSmall}>{info.name}</Text>
        <Text style={styles.about}>{info.short_description}</Text>
        {address && (
          <Block title="ADDRESS">
            <Text style={FontStyle.ParagraphSmall}>{address.formatted_address}</Text>
            <TouchableOpacity
              accessibilityRole="link"
              onPress={() =>
                showMapAppChooser({ title: address.formatted_address ?? '', location: address.location })
              }
            >
              <Text style={styles.link}>Open in maps</Text>
            </TouchableOpacity>
          </Block>
        )}
        {!!phone && (
          <Block title="PHONE">
            <View style={[styles.row, styles.centered]}>
              <Text style={FontStyle.ParagraphSmall}>
                {PhoneUtil.formatPhoneWithoutCountryCode({ phone, country_calling_code: '+1' })}
              </Text>
              <TouchableOpacity
                accessibilityRole="button"
                accessibilityLabel="Call"
                style={styles.call}
                onPress={() => PhoneActionUtil.callPhone(phone)}
              >
                <Phone24 color="Icon.Dietary" />
              </TouchableOpacity>
            </View>
          </Block>
        )}
        {!!days?.length && (
          <Block title="HOURS">
            {days.map((day, index) => (
              <View key={index} style={styles.row}>
                <Text style={FontStyle.ParagraphSmall}>
                  {FormatUtil.capitalizeFirst(day.day_of_week_from)}
                </Text>
                <Text style={styles.hours}>{hoursText(day)}</Text>
              </View>
            ))}
          </Block>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * The sheet has a maximum height and no fixed one: short content keeps it small, and longer
 * content scrolls beneath the head, which sits outside the ScrollView. The call button's radius of
 * 20 is half its side of 40, which makes it a circle.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: CommonStyles.modalMaxHeight },
  content: { padding: MPDPadding, paddingBottom: scale(40) },
  about: { ...FontStyle.ParagraphXSmall, marginTop: scale(4), color: Color.Text.Subdued },
  block: {
    gap: scale(6),
    marginTop: scale(20),
    paddingTop: scale(20),
    borderTopWidth: 1,
    borderTopColor: Color.Border.Default,
  },
  link: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Interactive, textDecorationLine: 'underline' },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  centered: { alignItems: 'center' },
  call: {
    width: scale(40),
    height: scale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(20),
    backgroundColor: Color.Interactive.Default,
  },
  hours: { ...FontStyle.ParagraphSmall, textAlign: 'right' },
});
