/*
 * Explains an empty list: a failed search shows the error view, and a search without hits shows a
 * hint with a button that clears the search and loads all locations.
 */
import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { SearchError } from './SearchError';

const seeAll = () => dispatch(actionsOf('pickUpLocation').clearSearch());

/** Shown in place of an empty list. */
export function NoLocations() {
  const { hasFailed } = useModuleState('pickUpLocation', ['hasFailed']);
  // Tested first, so that a failed request is not presented as a search that found nothing.
  if (hasFailed) return <SearchError />;

  return (
    <View style={styles.block}>
      <Text style={styles.text}>No locations found. Try another search</Text>
      <Button type="outlined" innerTestID="see_all_locations" style={styles.button} onPress={seeAll}>
        See all locations
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: scale(30), alignItems: 'center' },
  text: { ...FontStyle.ParagraphSmall, textAlign: 'center' },
  button: { width: scale(200), marginTop: scale(24) },
});
