import { customEvent } from '@/analytics/customEvent';
import { getRootState } from '@/framework';
import type { ItemAllergen } from '@/service/api/records/dish';
import { DietaryRestrictionsSource, type ProfileKey, profileKeys } from './type';

type Allergens = readonly ItemAllergen[] | null;

const clickSources: Partial<Record<DietaryRestrictionsSource, string>> = {
  [DietaryRestrictionsSource.ACCOUNT]: 'Dietary Restrictions',
  [DietaryRestrictionsSource.DEEPLINK]: 'Deeplink',
  [DietaryRestrictionsSource.HOME_PAGE]: 'Allergens',
};

const namesOf = (allergens: Allergens) => (allergens ?? []).map(({ display_name }) => display_name).join(',');

const preferencesOf = (allergens: Allergens) => ({
  Dietary_Preferences_Categories: namesOf(allergens),
  Dietary_Preferences_Count: allergens?.length ?? 0,
});

export class ProfileEvent {
  static readonly viewed = customEvent('Account_Page_Viewed', (pageSource?: string) => ({
    Page_Source: pageSource ?? 'Account',
    Click_Source: pageSource ?? 'Profile',
  }));

  static readonly updated = customEvent('Account_Page_Updated', (key: ProfileKey) => ({
    Account_Categories_Updated: profileKeys[key],
    Number_Categories_Updated: 1,
  }));

  static readonly dietaryPreferencesViewed = customEvent(
    'Dietary_Preferences_Viewed',
    (source: DietaryRestrictionsSource, allergens: Allergens) => ({
      Page_Source: source,
      Click_Source: clickSources[source],
      Logged_In: getRootState().app.user.isLogin,
      ...preferencesOf(allergens),
    }),
  );

  static readonly dietaryPreferencesSaved = customEvent(
    'Dietary_Preferences_Saved',
    (saved: readonly ItemAllergen[], former: Allergens, source?: DietaryRestrictionsSource) => ({
      Dietary_Categories_Updated: namesOf(saved),
      Number_Categories_Updated: saved.length,
      ...preferencesOf(former),
      Source: source,
    }),
  );
}
