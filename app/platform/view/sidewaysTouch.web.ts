export const sidewaysTouch = { touchAction: 'pan-y' };
