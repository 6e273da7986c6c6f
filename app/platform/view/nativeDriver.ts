/** Whether animations of transforms and opacities may run off the script thread; for `useNativeDriver`. */
export const hasNativeDriver = true;
