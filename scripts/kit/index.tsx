// Holds the videos' mute setting and the meal kit's logo.
import '@/shell/main/AppModule';
import { registerRootComponent } from '@/platform/native/appRegistry';
import { KitNavigator } from './KitNavigator';

registerRootComponent('tolvik-kit', KitNavigator);
