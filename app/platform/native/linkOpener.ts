import { Linking } from 'react-native';

export const canOpenLink = (address: string): Promise<boolean> => Linking.canOpenURL(address);

/** Opens an address outside the app: a page, the store, "tel:" or "sms:". */
export const openLink = async (address: string): Promise<void> => {
  await Linking.openURL(address);
};

export const openSystemSettings = (): Promise<void> => Linking.openSettings();
