import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button, Text } from '@/component';
import { useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { companySite } from '@/shared/companySite';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

const learnMore = () => Navigation.switch('CommonWebView', { url: companySite });

/** Replaces the delivery list for customers on the wait list. */
export function WaitListRLP({ style }: { style?: StyleProp<ViewStyle> }) {
  const { userInfo } = useModuleState('user', ['userInfo']);
  const { address_short_name, state, zip_code } = userInfo?.wait_list_address ?? {};
  const address = [address_short_name, state, zip_code].filter(Boolean).join(', ');
  return (
    <View style={[styles.page, style]}>
      <Text role="heading" style={styles.title}>
        You’re on the waitlist
      </Text>
      <Text style={styles.text}>We’ll let you know when we start delivering to {address}.</Text>
      <Image source={Resources.imgs.tolvik.waitList} style={styles.image} />
      <Button type="outlined" textTransform="none" style={styles.button} onPress={guarded(learnMore)}>
        Learn about Tolvik
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: scale(32), paddingHorizontal: CommonStyles.padding },
  title: { ...FontStyle.HeadingXSmall, textAlign: 'center' },
  text: {
    ...FontStyle.ParagraphSmall,
    marginTop: scale(8),
    textAlign: 'center',
    color: CommonStyles.Text.Subdued,
  },
  image: { width: scale(269), height: scale(259), marginVertical: scale(24) },
  button: { width: scale(200) },
});
