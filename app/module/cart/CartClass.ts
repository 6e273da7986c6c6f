const ANIMATION_TIME = 500;

/** Tracks the cart bar's animation, so that other changes of a page can wait for it. */
export class CartClass {
  /** The restaurant page's bar shows a cart with at least one unit. */
  static isCartShown = false;
  static animationTimeStamp: number | null = null;

  static setCartShowFlag(isShown: boolean): void {
    CartClass.isCartShown = isShown;
  }

  static setAnimationTime(): void {
    CartClass.animationTimeStamp = Date.now();
  }

  /** How long the bar still moves, in ms. */
  static get awaitTime(): number {
    const elapsed = Date.now() - (CartClass.animationTimeStamp ?? 0);
    return elapsed >= 0 && elapsed < ANIMATION_TIME ? ANIMATION_TIME - elapsed : 0;
  }
}
