import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { Maybe } from '@/shared/format/Maybe';
import { type UpsellFlags, UpsellType } from './type';

/** Its flags mark the upsells that have been shown in the current cycle. */
interface Rotation extends UpsellFlags {
  /** The day of the month on which `nowShowType` was chosen. */
  timeStamp: number;
  nowShowType: UpsellType | null;
}

const newCycle: Rotation = {
  show_membership_upsell: false,
  show_mro_upsell: false,
  show_referral_upsell: false,
  timeStamp: 0,
  nowShowType: null,
};

const isUpsell = (name: string): name is UpsellType => Object.values<string>(UpsellType).includes(name);

/** One of the offered upsells a day, in the order in which the response lists them. */
export function getShowProgramUpsellType(flags: Maybe<UpsellFlags>): UpsellType | null {
  const offered = Object.keys(flags ?? {})
    .filter(isUpsell)
    .filter((upsell) => flags?.[upsell]);
  const [first] = offered;
  if (!first) return null;

  const today = new Date().getDate();
  const choose = (upsell: UpsellType, marks: UpsellFlags) => {
    storage.setObject(StorageKey.HOME_PROGRAM_UPSELL, { ...marks, timeStamp: today, nowShowType: upsell });
    return upsell;
  };
  if (offered.length === 1) return choose(first, newCycle);

  const rotation = storage.getObject<Rotation>(StorageKey.HOME_PROGRAM_UPSELL) ?? newCycle;
  const last = rotation.nowShowType;
  if (rotation.timeStamp === today && last && offered.includes(last)) return last;

  const unseen = offered.find((upsell) => !rotation[upsell]);
  if (unseen) return choose(unseen, { ...rotation, [unseen]: true });

  const next = offered.find((upsell) => upsell !== last) ?? first;
  return choose(next, { ...newCycle, [next]: true });
}
