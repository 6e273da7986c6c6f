/*
 * Opens one of two modals: a form that gets the kitchen's id, or, where the address is known, a
 * sheet whose button dispatches the sign-up.
 */
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { SignUpModal } from './sheets';

export interface ComingSoonKitchen {
  hdr_name?: string;
  hdr_id: string;
}

/** Offers to tell of a kitchen's opening by e-mail, and asks for the address where it isn't known. */
export function inviteToSignUp({ hdr_name, hdr_id }: ComingSoonKitchen, email: Maybe<string>): void {
  const invitation = PromptConfig.COMING_SOON_NOTIFY;
  // Without a name the invitation itself becomes the title, and the description below stays empty
  // so that the text doesn't appear twice.
  const title = hdr_name ? `Great news, we’re opening in ${hdr_name} soon!` : invitation;
  if (!email) {
    Navigation.modalV2(SignUpModal, { title, hdr_id });
    return;
  }
  Navigation.modalV2(ActionSheet, {
    title,
    description: hdr_name && invitation,
    primaryText: 'SIGN UP',
    onPrimaryPress: () => dispatch(actionsOf('rlp').comingSoonNotify({ email, hdr_id })),
  });
}
