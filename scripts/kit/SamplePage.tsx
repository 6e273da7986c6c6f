/*
 * Shows a full Screen with a titled header, a help action that does nothing, and a button that
 * leaves through Navigation.goBack. The function is handed over by reference, so it has to work
 * without its object as "this".
 */
import { StyleSheet, View } from 'react-native';
import { Button, Screen, Text } from '@/component';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';

/** A whole page, to try its header and its way back. */
export const SamplePage = () => (
  <Screen
    pageTestID="SAMPLE_PAGE"
    headerType="LIGHT"
    showLine
    titleConfig={{ title: 'Your order' }}
    rightIconConfig={{ title: 'Help', onPress: () => undefined }}
  >
    <View style={styles.content}>
      <Text style={CommonStyles.heading3}>Dinner is on its way</Text>
      <Button type="primary" onPress={Navigation.goBack}>
        BACK TO THE KIT
      </Button>
    </View>
  </Screen>
);

/**
 * With the full height taken, space-between puts the heading at the top and the button at the
 * bottom.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    justifyContent: 'space-between',
    paddingVertical: CommonStyles.padding,
    paddingHorizontal: CommonStyles.padding,
  },
});
