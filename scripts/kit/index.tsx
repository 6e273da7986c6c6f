import { registerRootComponent } from '../../app/platform/appRegistry';
import { KitNavigator } from './KitNavigator';

registerRootComponent('tolvik-kit', KitNavigator);
