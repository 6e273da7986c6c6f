import { buttonLoading } from './animations/buttonLoading';
import { hdrLocation } from './animations/hdrLocation';
import { spinner2 } from './animations/spinner2';
import { tolvikLoading } from './animations/tolvikLoading';
import { userLocation } from './animations/userLocation';

export const animations = {
  spinner: {
    spinner2: () => spinner2,
    buttonLoading: () => buttonLoading,
  },
  location: {
    userLocation: () => userLocation,
    hdrLocation: () => hdrLocation,
  },
  map: {
    tolvikLoading: () => tolvikLoading,
  },
};
