import { CommonStyles } from '../../app/shared/CommonStyles';
import { Swatches } from './Swatches';

export const Palette = () => <Swatches colors={CommonStyles.color} />;
