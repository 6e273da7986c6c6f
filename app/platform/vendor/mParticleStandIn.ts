/*
 * Implements the analytics interface in memory, around one current user. Logged events pile up in
 * two lists that outlast a login, whereas identities and attributes belong to the user and go with
 * it. The identity calls resolve with null, which callers read as success.
 */
import type {
  IdentityError,
  MParticle,
  ProductActionEvent,
  TextAttributes,
  UserIdentities,
} from './MParticle';

interface KnownUser {
  mpid: string;
  identities: UserIdentities;
  attributes: Record<string, string>;
}

/** A healthy phone's analytics: a login is known at once, and everything sent is kept for tests to look at. */
class MParticleStandIn implements MParticle {
  readonly events: { name: string; attributes: TextAttributes }[] = [];
  readonly commerceEvents: ProductActionEvent[] = [];
  user: KnownUser = { mpid: '1000', identities: {}, attributes: {} };

  logEvent(name: string, _type: number, attributes: TextAttributes): void {
    this.events.push({ name, attributes });
  }

  logCommerceEvent(event: ProductActionEvent): void {
    this.commerceEvents.push(event);
  }

  /**
   * Each call makes a new user, even for the same identities: the first turns '1000' into '1001'
   * and drops the attributes set so far.
   */
  async login(identities: UserIdentities): Promise<IdentityError | null> {
    this.user = { mpid: String(Number(this.user.mpid) + 1), identities, attributes: {} };
    return null;
  }

  /**
   * Given identities win and the others stay. The merge builds a new object, as `login` stored the
   * caller's own.
   */
  async modify(identities: UserIdentities): Promise<IdentityError | null> {
    this.user.identities = { ...this.user.identities, ...identities };
    return null;
  }

  async identify(): Promise<IdentityError | null> {
    return null;
  }

  /**
   * Hands out the live object: later attribute changes show in it, a later login doesn't.
   */
  async getCurrentUser(): Promise<KnownUser> {
    return this.user;
  }

  setUserAttribute(name: string, value: string): void {
    this.user.attributes[name] = value;
  }

  removeUserAttribute(name: string): void {
    delete this.user.attributes[name];
  }
}

export const mParticleStandIn = new MParticleStandIn();
