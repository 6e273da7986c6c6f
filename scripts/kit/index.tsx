// Keeps the sound of videos, and the meal kit's logo.
import '../../app/shell/main/AppModule';
import { registerRootComponent } from '../../app/platform/appRegistry';
import { KitNavigator } from './KitNavigator';

registerRootComponent('tolvik-kit', KitNavigator);
