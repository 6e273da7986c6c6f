import { Alert, type AlertButton } from 'react-native';

/** The system's own alert; without buttons it gets one that closes it. */
export const showAlert = (title: string, text: string, buttons?: AlertButton[]): void =>
  Alert.alert(title, text, buttons);
