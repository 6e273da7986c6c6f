import { async } from '../../framework';

/** The tab's hop-ups. Each loads when it is first opened, so any feature can open them. */
export const LocalInfoModal = async(() => require('./component/LocalInfoModal').LocalInfoModal);

export const SignatureInfoModal = async(() => require('./component/SignatureInfoModal').SignatureInfoModal);

export const SignatureAndLocalIntroduceModal = async(
  () => require('./component/SignatureAndLocalIntroduceModal').SignatureAndLocalIntroduceModal,
);

export const SignUpModal = async<{ title: string; hdr_id: string }>(
  () => require('./component/SignUpModal').SignUpModal,
);

export const Sort = async(() => require('./component/filter/Sort').Sort);
