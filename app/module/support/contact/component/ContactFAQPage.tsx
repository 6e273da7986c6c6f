/*
 * Shows one screen in two modes, contact or FAQ, chosen by the route's type, and logs the matching
 * view. The list below receives exactly one of its two blocks.
 */
import { useEffect } from 'react';
import { Screen } from '@/component';
import { dispatch } from '@/framework';
import type { PageProps } from '../../common/component/SupportScreen';
import { ContactSupportClickSource, ContactSupportPageSource, ContactSupportPageType } from '../../constants';
import { supportActions } from '../../index';
import { SupportEvent } from '../../SupportEvent';
import { HelpList } from './HelpList';

const contactView = {
  clickSource: ContactSupportClickSource.Contact_Support,
  pageSource: ContactSupportPageSource.Support_Landing_Page,
  pageType: ContactSupportPageType.Normal,
};

export function ContactFAQPage({ route }: PageProps<'ContactFAQPage'>) {
  const type = route.params?.type;
  // Whatever is not 'contact', a missing type included, is drawn as the FAQ.
  const isContact = type === 'contact';
  // Tests both types by name, so a route without a type shows the FAQ but logs no view. The
  // dependency on type keeps other renders from logging again.
  useEffect(() => {
    if (type === 'contact') dispatch(supportActions.logContactSupportViewed(contactView));
    if (type === 'FAQ') SupportEvent.logFAQsViewed();
  }, [type]);

  return (
    <Screen
      pageTestID="CONTACT_FAQ_PAGE"
      headerType="LIGHT"
      titleConfig={{ title: isContact ? 'CONTACT SUPPORT' : 'FAQ' }}
    >
      <HelpList hasContact={isContact} hasFAQ={!isContact} />
    </Screen>
  );
}
