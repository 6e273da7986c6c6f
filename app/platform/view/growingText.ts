import type { TextStyle } from 'react-native';

/** Style of a text input that grows with its lines. Phones do that by themselves. */
export const growingText: TextStyle = {};
