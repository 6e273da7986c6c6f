/*
 * Shows the current menu's categories with their item counts in a sheet. It doesn't scroll the
 * page itself: a tap closes the sheet and sends the category's title as a device event, which the
 * restaurant page listens for and turns into a jump.
 */
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text } from '@/component';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { useModuleState } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Color } from '@/shared/Color';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { MPDPadding } from '../rowHeights';
import { SheetHead } from './SheetHead';

export interface MPDMenuModalProps {
  /** Given when the categories don't all fit. */
  maxHeight?: number;
  onDismiss: () => void;
}

/** The categories of the menu shown; a tap jumps to one. */
export function MPDMenuModal({ maxHeight, onDismiss }: MPDMenuModalProps) {
  const { categoriesNav, menuHoursList, currentMenuHours } = useModuleState('mpRestaurantDetail', [
    'categoriesNav',
    'menuHoursList',
    'currentMenuHours',
  ]);
  // Undefined when no menu bears the current name; the head then gets an empty title and no
  // subtitle.
  const menu = menuHoursList.find(({ name }) => name === currentMenuHours);
  // The title is the only link to the list, whose sections are keyed by category name, so both
  // must hold the same text.
  const jumpTo = (title: string) => {
    onDismiss();
    DeviceEvents.emit(EventKeysConfig.MPD_SET_ACTIVE_MENU, title);
  };

  return (
    <View style={[sheetStyles.sheet, { height: maxHeight }]}>
      <SheetHead
        title={FormatUtil.stringToUpperCase(menu?.name ?? '')}
        subtitle={menu?.formatOperatingHours}
        onClose={onDismiss}
      />
      <ScrollView contentContainerStyle={styles.list}>
        {categoriesNav.map(({ title, itemsCount }, index) => (
          <TouchableOpacity
            key={index}
            accessibilityRole="button"
            style={styles.entry}
            onPress={() => jumpTo(title)}
          >
            <Text numberOfLines={1} style={styles.title}>
              {title}
            </Text>
            <Text style={styles.count}>{itemsCount}</Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The entry height of 53 is also the amount per category that showCategoriesSheet counts when it
 * decides whether the sheet needs a fixed height. Change both together.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: MPDPadding, paddingBottom: scale(32) },
  entry: {
    height: scale(53),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    borderBottomWidth: 1,
    borderBottomColor: Color.Border.Default,
  },
  title: { ...FontStyle.ParagraphSmall, flex: 1 },
  count: { ...FontStyle.ParagraphSmall, color: Color.Text.Subtle },
});
