import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import { CommonStyles } from '../../../../shared/CommonStyles';

interface RLPHeaderProps {
  showSearchIcon: boolean;
  showSortIcon: boolean;
  /** The list delivers; else it is the pickup list. */
  isDelivery: boolean;
  /** The list is scrolled further than the header is high. */
  showHighLight: boolean;
  /** The list starts below the height that is reported here. */
  onLayout: (event: LayoutChangeEvent) => void;
}

/** What lies over the top of the list, and slides away as the customer scrolls down. */
export const RLPHeader = ({ onLayout }: RLPHeaderProps) => <View onLayout={onLayout} style={styles.header} />;

const styles = StyleSheet.create({
  header: { backgroundColor: CommonStyles.Surface.Subdued },
});
