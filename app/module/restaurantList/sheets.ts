import { async } from '@/framework';
import type { RLPUpsellSource } from '@/service/RLPEvent';

/** The tab's hop-ups and the block that the search shares. Each loads when it is first shown, so any feature can show it. */
export const LocalInfoModal = async(() => require('./component/LocalInfoModal').LocalInfoModal);

export const SignatureInfoModal = async(() => require('./component/SignatureInfoModal').SignatureInfoModal);

export const SignatureAndLocalIntroduceModal = async(
  () => require('./component/SignatureAndLocalIntroduceModal').SignatureAndLocalIntroduceModal,
);

export const SignUpModal = async<{ title: string; hdr_id: string }>(
  () => require('./component/SignUpModal').SignUpModal,
);

export const Sort = async(() => require('./component/filter/Sort').Sort);

export const RLPUpsell = async<{ source: RLPUpsellSource }>(
  () => require('./component/banner/RLPUpsell').RLPUpsell,
);
