/*
 * Draws the heading that opens a section of the menu. The row is first turned into plain display
 * data, so that popular, go-to's and ordinary category rows share one layout. The parent decides
 * about the search icon by giving onSearch or leaving it out.
 */
import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Resources } from '@/resources';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { RDPListItemType } from '@/shared/vocabulary';
import { SECTION_RULE } from '../../rowHeights';
import type { RDPListRow } from '../../type';

interface Heading {
  title: string;
  innerTestID: string;
  icon?: ImageSourcePropType | null;
  description?: string | null;
  /** The row is lower than a category's. */
  isCompact?: boolean;
}

/**
 * The two fixed sections return before sectionInfo is read, so their headings take nothing from
 * it.
 */
function headingOf({ type, sectionInfo }: RDPListRow): Heading {
  const { popular, goTos } = Resources.icons.rdp;
  if (type === RDPListItemType.POPULAR_SECTION) {
    return {
      title: 'POPULAR',
      icon: popular,
      innerTestID: 'popular_on_restaurant_detail_page',
      isCompact: true,
    };
  }
  if (type === RDPListItemType.GO_TOS_SECTION) {
    return {
      title: 'YOUR GO TO’S',
      icon: goTos,
      innerTestID: 'gos_to_on_restaurant_detail_page',
      isCompact: true,
    };
  }
  const { name, icon, description } = sectionInfo.categoryInfo;
  // The test ID keeps the name as it came while the title is in capitals: Soups gives the title
  // SOUPS and the ID Soups_category. A missing icon stays empty, so no image is drawn.
  return {
    title: FormatUtil.stringToUpperCase(name),
    innerTestID: `${name}_category`,
    icon: icon && { uri: icon.image_url },
    description,
  };
}

interface SectionHeaderProps {
  row: RDPListRow;
  /** Given while the header shows the search icon. */
  onSearch?: () => void;
}

export function SectionHeader({ row, onSearch }: SectionHeaderProps) {
  const { title, innerTestID, icon, description, isCompact } = headingOf(row);
  // The header fills the height MenuRow sets and gathers its content at the lower edge, so spare
  // height lands above the title. Next to an icon the title is cut to one line, otherwise it may
  // wrap.
  return (
    <View style={[styles.header, isCompact && styles.compact]}>
      <View style={styles.line}>
        {!!icon && <Image source={icon} style={styles.icon} />}
        <Text
          {...testID(innerTestID)}
          role="heading"
          numberOfLines={icon ? 1 : undefined}
          style={styles.title}
        >
          {title}
        </Text>
        {onSearch && (
          <TouchableOpacity
            accessibilityLabel="Search menu"
            {...testID('search_icon_on_restaurant_detail_page')}
            accessibilityRole="button"
            hitSlop={CommonStyles.hitSlop12}
            style={styles.search}
            onPress={guarded(onSearch)}
          >
            <CommonIcon xml={commonSvg.rlp_search} width={16} height={16} />
          </TouchableOpacity>
        )}
      </View>
      {!!description && <Text style={styles.description}>{description}</Text>}
    </View>
  );
}

/**
 * SECTION_RULE is shared with the row heights module, so a change to it there also changes the
 * line drawn here. The search icon is out of the flow and adds no height to the title's line. Its
 * right offset of -scale(8) and its padding of scale(8) cancel out, so the glyph ends flush with
 * the rule.
 */
const styles = StyleSheet.create({
  header: {
    flex: 1,
    justifyContent: 'flex-end',
    marginHorizontal: scale(25),
    paddingBottom: scale(18),
    borderBottomWidth: SECTION_RULE,
    borderBottomColor: CommonStyles.color.forestGreen,
  },
  compact: { paddingBottom: scale(12) },
  line: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: scale(24), height: scale(24), marginRight: scale(8) },
  title: { ...CommonStyles.sectionHeaderTitle, flex: 1 },
  description: { ...FontStyle.ParagraphXSmall, marginTop: scale(7), color: Color.Text.Subdued },
  search: { position: 'absolute', right: -scale(8), padding: scale(8) },
});
