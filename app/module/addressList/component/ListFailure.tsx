import { StyleSheet, View } from 'react-native';

import { Button, Text } from '../../../component';
import { actionsOf, dispatch } from '../../../framework/modules';
import { Color } from '../../../shared/Color';
import { FontStyle } from '../../../shared/FontStyle';
import { scale } from '../../../shared/scale';

const reload = () => dispatch(actionsOf('deliveryAddressList').loadAddressList(true));

/** Stands where the addresses would, when they could not be loaded. */
export const ListFailure = () => (
  <View style={styles.block}>
    <Text style={styles.title}>Connection error</Text>
    <Text style={styles.description}>Check your internet connection and try again.</Text>
    <Button type="outlined" style={styles.button} onPress={reload}>
      TRY AGAIN
    </Button>
  </View>
);

const styles = StyleSheet.create({
  block: { paddingHorizontal: scale(20), paddingVertical: scale(40), alignItems: 'center' },
  title: FontStyle.HeadingXSmall,
  description: {
    ...FontStyle.ParagraphSmall,
    marginTop: scale(8),
    color: Color.Text.Subtle,
    textAlign: 'center',
  },
  button: { marginTop: scale(24) },
});
