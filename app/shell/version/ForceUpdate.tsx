/*
 * Shows a page that asks for an update of the app, with texts and the button's action supplied by
 * the caller. The page holds no state and doesn't open a store itself.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Button, Screen, Text } from '@/component';
import updateImage from '@/resources/icons/update.png';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { StyleUtil } from '@/shared/StyleUtil';

interface ForceUpdateProps {
  title: string;
  description: string;
  onUpdate: () => void;
}

/**
 * The back icon is hidden, so the button is the one action that the page itself offers.
 */
export const ForceUpdate = ({ title, description, onUpdate }: ForceUpdateProps) => (
  <Screen hideBackIcon pageTestID="FORCE_UPDATE_PAGE">
    <View style={styles.content}>
      <Image source={updateImage} style={styles.image} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.description}>{description}</Text>
    </View>
    <Button type="primary" innerTestID="download button" style={styles.button} onPress={onUpdate}>
      UPDATE APP
    </Button>
  </Screen>
);

/**
 * Has to stand above `styles`, which calls it while the module loads. The component reads `styles`
 * only when it renders, so it can come first.
 */
const { scale } = StyleUtil;

/**
 * `content` takes all the free height, which pushes the button to the bottom edge.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: CommonStyles.padding,
  },
  image: { width: scale(200), height: scale(180) },
  title: { ...FontStyle.HeadingXLarge, marginTop: scale(32), textAlign: 'center' },
  description: { ...CommonStyles.body1, marginTop: scale(12), textAlign: 'center' },
  button: { alignSelf: 'center', marginBottom: scale(CommonStyles.IS_BANGSSCREEN ? 44 : 30) },
});
