import { PreviewImage } from '@/component';
import { giftCardStyles } from './styles';

export const CardImage = ({ uri, onLoad }: { uri: string; onLoad?: () => void }) => (
  <PreviewImage unUseAnimation source={{ uri }} size="276x174" style={giftCardStyles.card} onLoad={onLoad} />
);
