import { Image, StyleSheet, View } from 'react-native';
import { Button, testID, Text } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { pressHopUpButton } from '@/component/HopUp/closing';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

export const ThanksSheet = () => (
  <View {...testID('FINISHED_REVIEW_HOPUP')} style={[sheetStyles.sheet, styles.sheet]}>
    <Image source={Resources.imgs.welcome.orderRatingByPickup} resizeMode="contain" style={styles.image} />
    <Text role="heading" style={FontStyle.HeadingSmall}>
      Thank you!
    </Text>
    <Text style={styles.text}>Your feedback helps our kitchens make your next meal even better.</Text>
    <Button type="primary" onPress={() => pressHopUpButton()}>
      Done
    </Button>
    <CloseButton
      icon={<CommonIcon xml={Resources.svg.common.close16} width={16} height={16} />}
      style={[sheetStyles.close, styles.close]}
      onPress={() => pressHopUpButton()}
    />
  </View>
);

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: scale(8),
    paddingVertical: scale(36),
    paddingHorizontal: CommonStyles.padding,
  },
  image: { width: scale(120), height: scale(120) },
  close: { top: scale(12) },
  text: {
    ...FontStyle.ParagraphSmall,
    marginBottom: scale(20),
    color: Color.Text.Subtle,
    textAlign: 'center',
  },
});
