/** Browsers have gestures of their own, so the library stays out of their script. */
export {};
