import { actionsOf, APIException, dispatch } from '@/framework';

interface ComingSoonKitchen {
  hdr_id?: string;
  hdr_name?: string;
}

/** A refused address may lie where a kitchen opens soon: the refusal's message names it, as a JSON text. */
export function offerComingSoonKitchen(refusal: unknown): void {
  const message = refusal instanceof APIException ? refusal.responseData.error_message : undefined;
  const { hdr_id, hdr_name }: ComingSoonKitchen = typeof message === 'string' ? JSON.parse(message) : {};
  if (hdr_id && hdr_name) {
    dispatch(actionsOf('rlp').comingSoonNotifyHopup({ hdr_id, hdr_name }));
  }
}
