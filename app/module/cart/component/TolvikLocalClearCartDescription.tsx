import { StyleSheet } from 'react-native';
import { Text } from '@/component';
import { LocalInfoModal } from '@/module/restaurantList';
import { Navigation } from '@/service/Navigation';
import { RLPEvent } from '@/service/RLPEvent';
import { FontStyle } from '@/shared/FontStyle';

function showLocalInfo(): void {
  Navigation.modalV2(LocalInfoModal, {});
  RLPEvent.logSignatureAndLocalIntroduceEvent({
    event: 'Viewed',
    Placement_Program: 'Local',
    Placement_Type: 'Hop Up',
    Placement_Page: 'Cart',
  });
}

export const TolvikLocalClearCartDescription = () => (
  <Text style={FontStyle.ParagraphSmall}>
    Would you like to start a new order? Learn more about{' '}
    <Text role="link" style={styles.link} onPress={showLocalInfo}>
      local restaurants
    </Text>
    .
  </Text>
);

const styles = StyleSheet.create({ link: { ...FontStyle.ParagraphSmall, textDecorationLine: 'underline' } });
