/*
 * Lists the sections that `useAccountLinks` has already filtered for this customer, so nothing is
 * hidden here but the "new" badge. A link's label serves as its text, its React key and its test
 * ID, and must therefore be unique within its section.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { commonSvg } from '@/resources/icons/commonSvg';
import type { MembershipSummaryRecord, UserInfoRecord } from '@/service/api/records/customer';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { useAccountLinks } from '../hooks';
import { SectionTitle } from './rows';

/**
 * `Date.UTC` counts months from 0, so 10 is November.
 */
const NEW_BADGE_END = Date.UTC(2023, 10, 24);

interface AccountLinksProps {
  userInfo: UserInfoRecord | null;
  membership: MembershipSummaryRecord | null;
}

export function AccountLinks({ userInfo, membership }: AccountLinksProps) {
  const sections = useAccountLinks(userInfo, membership);
  const [showsBadge, setShowsBadge] = useState(false);
  // Compares the clock on each focus and not while the page is in view: a badge that is showing at
  // the end time stays until the page is next focused.
  useFocusEffect(useCallback(() => setShowsBadge(Date.now() < NEW_BADGE_END), []));

  return sections.map(({ sectionTitle, listData }) => (
    <View key={sectionTitle}>
      <SectionTitle>{sectionTitle}</SectionTitle>
      {listData.map(({ label, isNew, open }) => (
        <TouchableOpacity
          key={label}
          {...testID(label)}
          accessibilityRole="link"
          style={styles.link}
          onPress={open}
        >
          <Text style={FontStyle.ParagraphMedium}>{label}</Text>
          {isNew && showsBadge && <CommonIcon xml={commonSvg.accountLinkNew} width={46} height={24} />}
        </TouchableOpacity>
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: scale(8), height: scale(44) },
});
