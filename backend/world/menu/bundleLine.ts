/*
 * Turns a customer's picks for a bundle into checked, priced picks, and tests those against the
 * stock. priceBundle matches the request to the bundle's offers, prices each dish with its options
 * and enforces the limits of every choice. Stock is a separate step: checkBundleStock takes the
 * priced result together with what is already used, and throws for the first pick that doesn't
 * fit. The helpers at the end describe and group the picks for display.
 */
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import { choiceIdOf, findBundle, type MenuBundle, type OfferedDish, offersOf } from './bundle';
import { describeChoices, type PricedDish, priceDish, type RequestedOption } from './dishLine';
import { type Shortage, shortageOf, type Usage, usageOf } from './stock';

/** Some units of one offer, by the offer's id. */
export interface RequestedPick {
  id: string;
  /**
   * Units within one bundle, not the number of bundles. It must be a whole number of at least 1.
   */
  quantity: number;
  options: readonly RequestedOption[];
}

/**
 * A pick after checking. The units are the ones that count: the offer's fixed number for a preset
 * dish, otherwise the requested quantity.
 */
export interface BundlePick {
  offer: OfferedDish;
  priced: PricedDish;
  units: number;
}

export interface FilledBundle extends MenuBundle {
  /** In the order of the bundle's choices and offers. */
  picks: BundlePick[];
}

export interface PricedBundle extends FilledBundle {
  /**
   * The price of one bundle with all surcharges of its picks.
   */
  unitCents: number;
}

/**
 * Returns the error and leaves the throw to the caller, so the compiler sees where the flow ends.
 */
const invalidChoice = (name: string) =>
  new BackendError(ErrorCode.INVALID_PRODUCT_OPTION_CHOICE, `Please check your choice for "${name}"`);

function checkPicks(
  { bundle }: MenuBundle,
  offers: readonly OfferedDish[],
  picks: readonly BundlePick[],
): void {
  for (const choice of bundle.choices) {
    // Choices are compared by identity. This works because offersOf puts the bundle's own choice
    // object on each offer, so a copied choice would match nothing.
    const own = picks.filter(({ offer }) => offer.choice === choice);
    const units = own.reduce((total, pick) => total + pick.units, 0);
    // Without repeats, each pick must be a single unit: with limits of 2 to 3, one pick of 2 units
    // is in range but fails, as 2 units differ from 1 pick. A preset choice needs all of its
    // offers; dishes off the menu are already missing from the offers and so aren't demanded.
    const isValid = choice.limits
      ? units >= choice.limits.min &&
        units <= (choice.limits.max ?? Infinity) &&
        (choice.allowsRepeats || units === own.length)
      : own.length === offers.filter((offer) => offer.choice === choice).length;
    if (!isValid) throw invalidChoice(choice.name);
  }
}

/** Checks a requested bundle and prices it. A preset dish comes in its fixed number, whatever the request says. */
export function priceBundle(backend: Backend, id: string, requested: readonly RequestedPick[]): PricedBundle {
  const item = findBundle(backend, id, ErrorCode.OFFLINE_ITEM);
  const offers = offersOf(backend, item);
  // Walking the offers and not the request puts the picks in the bundle's order, whatever order
  // the client used.
  const picks = offers.flatMap((offer) => {
    const pick = requested.find((one) => one.id === offer.id);
    if (!pick) return [];
    if (!Number.isInteger(pick.quantity) || pick.quantity < 1) throw invalidChoice(offer.choice.name);
    const priced = priceDish(backend, { menu_item_id: offer.item.id, options: pick.options });
    return { offer, priced, units: offer.units ?? pick.quantity };
  });
  // Fewer picks than requests means that an id matched no offer or was sent twice: three requests
  // with two sharing an id yield two picks.
  if (picks.length < requested.length) throw invalidChoice(item.bundle.name);
  checkPicks(item, offers, picks);
  // The bundle's price covers the plain dish, so only the offer's surcharge and the cost of
  // options count. For 2 units with a surcharge of 200 and a dish raised from 1200 to 1350, that
  // is 2 * (200 + 150) = 700.
  const surchargeOf = ({ offer, priced, units }: BundlePick) =>
    units * ((offer.cents ?? 0) + priced.unitCents - priced.dish.cents);
  return {
    ...item,
    picks,
    unitCents: picks.reduce((cents, pick) => cents + surchargeOf(pick), item.bundle.cents),
  };
}

/** The first pick that the stock doesn't allow on top of `used` and the picks before it. */
export function shortPickOf(
  backend: Backend,
  { picks }: PricedBundle,
  used: Usage,
): (Shortage & { pick: BundlePick }) | undefined {
  return picks.flatMap((pick, at) => {
    // Picks may draw on the same stock, so each is tested with the earlier ones counted in. With 4
    // in stock, 1 used and two picks that take 2 each, the first fits and the second is short.
    // `used` is already a total, hence its quantity of 1.
    const earlier = picks.slice(0, at).map(({ priced, units }) => ({ usage: priced.usage, quantity: units }));
    const shortage = shortageOf(
      backend,
      pick.priced,
      pick.units,
      usageOf([{ usage: used, quantity: 1 }, ...earlier]),
    );
    return shortage ? { ...shortage, pick } : [];
  })[0];
}

export function checkBundleStock(backend: Backend, priced: PricedBundle, used: Usage): void {
  const short = shortPickOf(backend, priced, used);
  if (!short) return;
  // If the shortage has a value of its own, the message names that instead of the dish.
  const { name } = short.value ?? short.pick.priced.dish;
  throw short.isSoldOut
    ? new BackendError(ErrorCode.OUT_OF_STOCK, `${name} is sold out.`)
    : new BackendError(ErrorCode.EXCEED_MAX_AVAILABLE_QTY, `We are running low on ${name}.`);
}

/** Such as "2x Crisp Lemon Potatoes: Tahini". */
export const describePick = ({ priced: { dish, choices }, units }: BundlePick): string =>
  [units > 1 ? `${units}x ${dish.name}` : dish.name, describeChoices(choices)].filter(Boolean).join(': ');

/** The picks of each choice that has some. */
export const picksByChoice = ({
  bundle,
  picks,
}: FilledBundle): { choice_id: string; picks: BundlePick[] }[] =>
  bundle.choices
    .map((choice) => ({
      choice_id: choiceIdOf(choice),
      picks: picks.filter(({ offer }) => offer.choice === choice),
    }))
    .filter((choice) => choice.picks.length > 0);
