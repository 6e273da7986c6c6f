/*
 * Shows every colour that `Swatches` draws from `CommonStyles.color`.
 */
import { CommonStyles } from '@/shared/CommonStyles';
import { Swatches } from './Swatches';

export const Palette = () => <Swatches colors={CommonStyles.color} />;
