import { createStackNavigator } from '@react-navigation/stack';
import type { RouteParams } from '@/service/navigation/RouteParams';

/** The one stack that holds every page and hop-up. */
export const MainStack = createStackNavigator<RouteParams>();
