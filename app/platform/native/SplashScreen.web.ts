export const splashStandIn = { isShown: true };

/** The page shows the splash screen while the script loads. Tests have no page. */
export const SplashScreen = {
  hide(): void {
    splashStandIn.isShown = false;
    globalThis.document?.getElementById('splash')?.remove();
  },
};
