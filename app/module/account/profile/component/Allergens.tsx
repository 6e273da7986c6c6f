import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AllergenSelections, Button, Screen, Text } from '@/component';
import { leaveChangedForm } from '@/component/HopUp/sheets';
import { LoadError } from '@/component/LoadError/LoadError';
import { useBackButton } from '@/component/useBackButton';
import { dispatch, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { Footer } from '../../component/Footer';
import { profileActions } from '../../index';
import { isChanged, noChoice, withSaved, withToggled } from '../allergenChoice';

/** The foods that the customer avoids; menus then highlight them. */
export function Allergens({ route }: StackScreenProps<RouteParams, 'Allergens'>) {
  const source = route.params?.source;
  const { user, profile } = useModuleState({
    user: ['isLogin'],
    profile: ['allergenList', 'allergens', 'areAllergensFresh', 'hasAllergenLoadFailed'],
  });
  const [choice, setChoice] = useState(noChoice);
  if (choice.saved !== profile.allergens) setChoice(withSaved(choice, profile.allergens));
  // When the page's own load fails, the profile's may still bring them.
  const isLoaded = profile.areAllergensFresh && profile.allergenList.length > 0;
  const canSave = choice.canSave && (profile.areAllergensFresh || !user.isLogin);

  const load = () => dispatch(profileActions.getAllergensList({ source }));
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);

  const save = () => dispatch(profileActions.updateAllergens([...choice.selection], source));
  const goBack = () => (canSave && isChanged(choice) ? leaveChangedForm(save) : Navigation.goBack());
  useBackButton(goBack);

  return (
    <Screen
      pageTestID="ALLERGENS_PAGE"
      headerType="LIGHT"
      titleConfig={{ title: 'DIETARY RESTRICTIONS' }}
      leftIconConfig={{ onPress: goBack }}
    >
      {profile.hasAllergenLoadFailed && !isLoaded && <LoadError onRetry={load} />}
      {profile.allergenList.length > 0 && (
        <>
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
            <Text role="heading" style={styles.title}>
              Let us know which foods are not part {'\n'}of your family’s diet
            </Text>
            <Text style={styles.text}>These items will be highlighted by dish.</Text>
            <AllergenSelections
              list={profile.allergenList}
              selectedAllergens={Object.fromEntries(choice.selection.map((it) => [it.name, it.display_name]))}
              updateAllergens={(allergen) => setChoice(withToggled(choice, allergen))}
              activeAllergenNameStyle={styles.selectedName}
            />
            <Text style={FontStyle.ParagraphSmallMed}>Please Note</Text>
            <Text style={styles.text}>{PromptConfig.ALLERGENS_DESC}</Text>
          </ScrollView>
          <Footer>
            <Button
              type="primary"
              innerTestID="save_button_on_allergens_page"
              disabled={!canSave}
              onPress={guarded(save)}
            >
              SAVE
            </Button>
          </Footer>
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: scale(24), paddingHorizontal: CommonStyles.padding },
  title: FontStyle.ParagraphAppMediumMed,
  text: { ...FontStyle.ParagraphXSmall, marginTop: scale(8), color: Color.Text.Subdued },
  selectedName: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Interactive },
});
