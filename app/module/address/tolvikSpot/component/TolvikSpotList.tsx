/*
 * Shows the page on which a customer picks an organisation's delivery point. Entering it asks the
 * deliveryAddressList module for the addresses and reports the view; the rows then come from
 * useAddresses. A press hands the point and the page's route parameters to chooseTolvikSpot, which
 * decides between a confirmation and an immediate check.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { Screen, Text } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { HeaderType$Screen } from '@/component/Screen/screenLook';
import { actionsOf, dispatch } from '@/framework';
import { appConfig } from '@/platform/appConfig';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { AddressEvent } from '../../common/AddressEvent';
import { TolvikSpotAddressItem } from '../../list/component/TolvikSpotAddressItem';
import { useAddresses } from '../../list/hooks';
import { chooseTolvikSpot } from '../navigation';

const openSignUp = () => Navigation.switch('CommonWebView', { url: appConfig.organisationProgrammeURL });

/**
 * Retrying passes true, whereas entering the page passes false.
 */
const loadAgain = () => dispatch(actionsOf('deliveryAddressList').loadAddressList(true));

/**
 * Defined outside the page, so it stays the same component between renders. An inline function as
 * the list's header would be a new type each time, and React would mount it anew.
 */
const Introduction = () => (
  <View style={styles.introduction}>
    <View style={styles.band} />
    <Image source={Resources.icons.tolvik.tolvikSpot90} style={styles.image} />
    <Text style={styles.paragraph}>
      Tolvik partners with organizations to deliver orders in one batch.{' '}
      <Text role="link" style={styles.link} onPress={openSignUp}>
        Learn more and sign up
      </Text>
    </Text>
  </View>
);

/** The organisations whose people can have their orders delivered together. */
export function TolvikSpotList({ route: { params } }: StackScreenProps<RouteParams, 'TolvikSpotList'>) {
  // The hook also serves other address components, so data may be there already when the page
  // opens.
  const { data, hasFailed } = useAddresses();
  // Reads pageSource through an effect event, so that a change of the parameters doesn't load and
  // report again.
  const enter = useEffectEvent(() => {
    dispatch(actionsOf('deliveryAddressList').loadAddressList(false));
    AddressEvent.tolvikSpotListViewed(params.pageSource);
  });
  // The empty dependency list ties loading and reporting to the mount.
  useEffect(() => enter(), []);

  // The error takes the place of the rows only when there is no data at all. While the first load
  // runs, or when the loaded list is empty, just the introduction shows; a list that is already
  // there stays visible if a later load fails.
  return (
    <Screen
      headerType={HeaderType$Screen.LIGHT}
      pageTestID="CORPORATE_ADDRESS_PAGE"
      containerStyles={styles.page}
    >
      <FlatList
        data={data?.tolvik_spot_addresses ?? []}
        keyExtractor={({ corporate_client_id }) => corporate_client_id ?? ''}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        ListHeaderComponent={Introduction}
        ListEmptyComponent={!data && hasFailed ? <LoadError onRetry={loadAgain} /> : null}
        renderItem={({ item }) => (
          <TolvikSpotAddressItem point={item} onPress={() => chooseTolvikSpot(item, params)} />
        )}
      />
    </Screen>
  );
}

/**
 * The band lies behind the image, and its colour continues that of the page. The image begins at 8
 * and is 90 high, so its middle is at 8 + 45 = 53, just where the band ends. Growing content fills
 * the screen with the lighter background even without rows.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: Color.Surface.Subdued },
  content: { flexGrow: 1, paddingBottom: scale(34), backgroundColor: Color.Background.Default },
  introduction: { paddingHorizontal: scale(20), paddingBottom: scale(16), alignItems: 'center' },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: scale(53),
    backgroundColor: Color.Surface.Subdued,
  },
  image: { width: scale(90), height: scale(90), marginTop: scale(8) },
  paragraph: { ...FontStyle.ParagraphSmall, marginTop: scale(12), textAlign: 'center' },
  link: FontStyle.InteractiveSmallInline,
});
