import { View } from 'react-native';

import { testID } from '../../../../component';

/** Stands in the place of a list that is loading. */
export const Skeleton = () => <View {...testID('loading symbol')} />;
