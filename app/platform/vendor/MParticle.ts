import { phoneModule } from '../phoneModule';
import { mParticleStandIn } from './mParticleStandIn';

export type TextAttributes = Readonly<Record<string, string>>;

export const EventType = { Other: 8 } as const;

export const UserIdentityType = { Other: 0, CustomerId: 1, Email: 7 } as const;

/** By `UserIdentityType`. */
export type UserIdentities = Readonly<
  Partial<Record<(typeof UserIdentityType)[keyof typeof UserIdentityType], string>>
>;

export const ProductAction = {
  AddToCart: 1,
  RemoveFromCart: 2,
  Checkout: 3,
  Click: 5,
  ViewDetail: 6,
  Purchase: 7,
} as const;

export type ProductAction = (typeof ProductAction)[keyof typeof ProductAction];

export interface AnalyticsUser {
  /** "0" or nothing while no id is assigned. */
  readonly mpid?: string | null;
  readonly identities?: UserIdentities | null;
}

export interface IdentityError {
  readonly httpCode?: number | null;
  readonly message?: string | null;
}

export interface ProductLine {
  readonly name: string;
  readonly id: string;
  /** Of one unit, in dollars. */
  readonly price: number;
  readonly quantity: number;
  readonly attributes: TextAttributes;
}

/** Amounts in dollars. */
export interface Transaction {
  readonly id: string;
  readonly revenue?: number;
  readonly tax?: number;
}

export interface ProductActionEvent {
  readonly action: ProductAction;
  readonly products: readonly ProductLine[];
  readonly transaction: Transaction;
  readonly attributes: TextAttributes;
}

export interface MParticle {
  logEvent(name: string, type: number, attributes: TextAttributes): void;
  logCommerceEvent(event: ProductActionEvent): void;
  /** Resolves without an error once the new user is the current one. */
  login(identities: UserIdentities): Promise<IdentityError | null | undefined>;
  modify(identities: UserIdentities): Promise<IdentityError | null | undefined>;
  /** Asks for an id for the current user. */
  identify(identities: UserIdentities): Promise<IdentityError | null | undefined>;
  getCurrentUser(): Promise<AnalyticsUser | null | undefined>;
  /** On the current user. */
  setUserAttribute(name: string, value: string): void;
  removeUserAttribute(name: string): void;
}

/** The product analytics' SDK. The phone starts it before the script. */
export const MParticle = phoneModule<MParticle>('MParticle', mParticleStandIn);
