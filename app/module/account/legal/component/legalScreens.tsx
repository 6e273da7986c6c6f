import type { StackScreenProps } from '@react-navigation/stack';
import { ScrollView, StyleSheet } from 'react-native';
import { Screen, Text } from '@/component';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { privacyText } from '../privacyText';
import { termsText } from '../termsText';
import { LegalTextPage } from './LegalTextPage';

export const Terms = ({ route }: StackScreenProps<RouteParams, 'Terms'>) => (
  <LegalTextPage title={route.params?.title} name={'Terms of\nService'} blocks={termsText} />
);

export const PrivacyPolicy = ({ route }: StackScreenProps<RouteParams, 'PrivacyPolicy'>) => (
  <LegalTextPage title={route.params?.title} name={'Privacy\nPolicy'} blocks={privacyText} />
);

const foodSafety = [
  'Proper care of perishable food and leftovers keeps them safe to eat.',
  'Throw away perishable food that has been out of the refrigerator for more than two hours, or for more than one hour above 90°F.',
  'If you don’t eat your delivery at once, divide it into small portions, cover them and put them in the refrigerator.',
];

export const FoodSafetyGuidelines = () => (
  <Screen titleConfig={{ title: 'FOOD SAFETY GUIDELINES' }} leftIconConfig={{ iconType: 'close' }}>
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {foodSafety.map((paragraph) => (
        <Text key={paragraph} style={styles.paragraph}>
          {paragraph}
        </Text>
      ))}
    </ScrollView>
  </Screen>
);

const styles = StyleSheet.create({
  content: { padding: CommonStyles.padding },
  paragraph: { ...CommonStyles.body1, marginBottom: scale(20), color: CommonStyles.color.black },
});
