import { isIos } from '@/platform/os';
import { Navigation } from '@/service/Navigation';
import type { Coordinate } from '@/shared/Coordinate';
import type { Maybe } from '@/shared/format/Maybe';
import { openLink } from '@/shared/openLink';
import { ActionSheet } from '../HopUp/ActionSheet';

interface Place {
  /** The address. */
  title: string;
  location?: Maybe<Coordinate>;
}

/** Lets the customer open a place in a map app. These addresses open in the browser where the app isn't installed. */
export function showMapAppChooser({ title, location }: Place): void {
  const name = encodeURIComponent(title);
  const position = location && `${location.latitude},${location.longitude}`;
  Navigation.modal(ActionSheet, {
    title,
    textTransform: 'none',
    primaryText: 'Google Maps',
    onPrimaryPress: () => openLink(`https://www.google.com/maps/search/?api=1&query=${position ?? name}`),
    ...(isIos && {
      secondaryText: 'Apple Maps',
      onSecondaryPress: () =>
        openLink(`https://maps.apple.com/?q=${name}${position ? `&ll=${position}` : ''}`),
    }),
  });
}
