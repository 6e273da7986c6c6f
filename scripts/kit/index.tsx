import { registerRootComponent } from '../../app/platform/appRegistry';
import { KitPage } from './KitPage';

registerRootComponent('tolvik-kit', KitPage);
