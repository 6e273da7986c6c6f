import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Screen, Text } from '@/component';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { legalPages } from '@/shared/legalPages';
import { scale } from '@/shared/scale';
import { Footer } from '../../component/Footer';
import { settingsActions } from '../../index';

const LegalListData = [
  {
    number: '1',
    descPart1: 'There is ',
    descPart2: 'no way',
    descPart3: ' to restore your account.',
    isUnderscore: false,
  },
  {
    number: '2',
    descPart1: 'You may view our ',
    descPart2: 'privacy policy',
    descPart3: ' for more information about your data deletion options',
    isUnderscore: true,
  },
] as const;

const privacyLink = {
  role: 'link',
  style: { ...FontStyle.InteractiveSmallInline, lineHeight: FontStyle.ParagraphSmall.lineHeight },
  onPress: () => Navigation.switch('CommonWebView', { url: legalPages.privacy }),
} as const;

const AccountDeletionLegalItem = ({ item }: { item: (typeof LegalListData)[number] }) => (
  <View style={styles.item}>
    <View style={styles.circle}>
      <Text style={styles.number}>{item.number}</Text>
    </View>
    <Text style={styles.note}>
      {item.descPart1}
      <Text style={FontStyle.ParagraphSmallMed} {...(item.isUnderscore && privacyLink)}>
        {item.descPart2}
      </Text>
      {item.descPart3}
    </Text>
  </View>
);

export const AccountDeletionLegal = () => (
  <Screen pageTestID="DELETE_ACCOUNT_PAGE" headerType="LIGHT" titleConfig={{ title: 'Delete Account' }}>
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.title}>
        We’re sorry to{'\n'} see you go
      </Text>
      <Text style={styles.sentence}>Please know that all account deletions are final.</Text>
      <View style={CommonStyles.dividerStyle} />
      {LegalListData.map((item) => (
        <AccountDeletionLegalItem key={item.number} item={item} />
      ))}
    </ScrollView>
    <Footer>
      <Button
        type="primary"
        innerTestID="delete account button"
        onPress={() => dispatch(settingsActions.deleteAccountConfirmHoPup())}
      >
        DELETE ACCOUNT
      </Button>
    </Footer>
  </Screen>
);

const styles = StyleSheet.create({
  content: { gap: scale(24), paddingVertical: scale(40), paddingHorizontal: CommonStyles.padding },
  title: { ...FontStyle.HeadingMedium, textAlign: 'center' },
  sentence: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued, textAlign: 'center' },
  item: { flexDirection: 'row', alignItems: 'center', gap: scale(16) },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(40),
    height: scale(40),
    borderRadius: scale(20),
    backgroundColor: CommonStyles.color.lightForestGreen,
  },
  number: { ...FontStyle.ParagraphMediumMed, color: Color.Text.OnInteractive },
  note: { ...FontStyle.ParagraphSmall, flex: 1 },
});
