/*
 * Shows a block with the diet icons and badges found on menu cards, and a sheet that explains each
 * of them. Two constant lists feed both places, so an entry added there appears in the block and
 * in the sheet, in the same order. Pressing the block reports an event and then opens the sheet as
 * a modal, which closes by navigating back.
 */
import { use } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { DietIcon, DietIcons, Screen, Text, TooltipIcon } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { ItemBadge } from '../../../common/component/ItemBadge';
import { YKRDPAttributeContext } from '../../hooks';
import { YKRDPEvent } from '../../YKRDPEvent';

/**
 * The code selects the icon and serves as the React key, so it has to be one that DietIcon knows
 * and must not repeat. The name and description are shown as they stand.
 */
const DIETS = [
  {
    code: 'WHEAT_FREE',
    name: 'Wheat-Free',
    description:
      'These meals are prepared with ingredients that do not contain wheat. They feature grains such as barley and rice as well as proteins and vegetables.',
  },
  {
    code: 'VEGETARIAN',
    name: 'Vegetarian',
    description:
      'These recipes don’t contain meat, poultry, fish, or seafood.* They’re made with fruits and vegetables, grains, legumes, nuts, and seeds. *Select artisanal cheeses may contain animal-derived rennet.',
  },
  {
    code: 'VEGAN',
    name: 'Vegan',
    description: PromptConfig.VEGAN_DESC,
  },
];

/**
 * Badges have no code: the name is label, badge id and React key in one, and must therefore be
 * unique in this list.
 */
const BADGES = [
  {
    name: 'Reduced Sodium',
    description:
      'These Prepared and Ready dishes contain at least 25% less sodium per 100 grams (or 3.5 oz) than our average Prepared and Ready Meal as of October 1, 2024. Sodium content has been reduced from 330 mg per 100 grams to 250 mg per 100 grams. These dishes focus on ingredients with strong flavor and moderate salt.',
  },
  {
    name: 'Carb Conscious',
    description:
      'This applies to meal kit recipes with 48g or less of net carbs (total carbs minus dietary fiber) per serving. Carb Conscious Add-ons contain 20g or less net carbs.',
  },
];

/**
 * Builds the smallest badge record that ItemBadge needs here, with a primary badge and no
 * secondary ones. The samples are thus drawn by the same component as real badges and follow
 * changes to it.
 */
const SampleBadge = ({ name }: { name: string }) => (
  <ItemBadge
    badge={{ primary_badge: { id: name, name }, secondary_badges: null, primary_badge_display_type: 'BADGE' }}
    style={styles.badge}
  />
);

/**
 * Takes no props, since its content is constant. Diets come with an icon beside their name,
 * whereas a badge already carries its name and needs no heading. The body scrolls because the
 * texts can be taller than the screen.
 */
const DietaryTagsModal = () => (
  <View style={styles.sheet}>
    <Screen
      showLine
      hideBackIcon
      titleConfig={{ title: 'Dietary Tags' }}
      rightIconConfig={{ rightIcon: <CloseButton style={styles.close} onPress={Navigation.goBack} /> }}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.body}>
        {DIETS.map(({ code, name, description }) => (
          <View key={code}>
            <View style={styles.row}>
              <DietIcon dietName={code} />
              <Text style={FontStyle.HeadingXXSmall}>{name}</Text>
            </View>
            <Text style={styles.description}>{description}</Text>
          </View>
        ))}
        {BADGES.map(({ name, description }) => (
          <View key={name}>
            <SampleBadge name={name} />
            <Text style={styles.description}>{description}</Text>
          </View>
        ))}
      </ScrollView>
    </Screen>
  </View>
);

/** The marks that the menu's cards use; a tap explains them. */
export function DietaryTags() {
  // Only these three attributes are passed on with the event; the rest of the context's common
  // attributes is left out.
  const { HDR_ID, HDR_Name, Brand_Category } = use(YKRDPAttributeContext).commonAttributes;
  // The event is sent on every press, before the modal opens, so opening the sheet twice reports
  // it twice.
  const explain = () => {
    YKRDPEvent.dietaryTagViewed({ commonAttributes: { HDR_ID, HDR_Name, Brand_Category } });
    Navigation.modalV2(DietaryTagsModal, {});
  };
  // The whole block is one button, so a tap on an icon, a badge or the help mark does the same.
  return (
    <>
      <View style={CommonStyles.dividerFromNewDesign} />
      <Pressable role="button" style={styles.block} onPress={explain}>
        <View style={styles.row}>
          <Text style={FontStyle.EyebrowMediumAlt}>DIETARY TAGS</Text>
          <TooltipIcon type="help" />
        </View>
        <View style={styles.marks}>
          <DietIcons showFullyIcon diets={DIETS.map(({ code }) => code)} />
          {BADGES.map(({ name }) => (
            <SampleBadge key={name} name={name} />
          ))}
        </View>
      </Pressable>
    </>
  );
}

/**
 * The marks wrap onto further lines on narrow screens. The sheet takes the full height, which
 * gives its scroll view a bounded space to scroll in.
 */
const styles = StyleSheet.create({
  block: { padding: scale(24), gap: scale(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  marks: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(12) },
  badge: { marginTop: scale(4), marginBottom: 0 },
  sheet: { height: '100%' },
  close: { width: scale(40), height: scale(40) },
  body: { padding: CommonStyles.padding, paddingBottom: scale(40), gap: scale(24) },
  description: { ...FontStyle.ParagraphSmall, marginTop: scale(12) },
});
