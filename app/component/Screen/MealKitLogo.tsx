import { Image, StyleSheet } from 'react-native';
import { useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { scale } from '@/shared/scale';
import { PreviewImage } from '../PreviewImage/PreviewImage';

/** The meal kit's logo as the menus deliver it; until then the one that ships with the app. */
export function MealKitLogo() {
  const { ykBrandAsset } = useModuleState('main', ['ykBrandAsset']);
  const uri = ykBrandAsset?.featured_logo_image?.image_url;

  return uri ? (
    <PreviewImage source={{ uri }} size="79x32" useOriginalUrl />
  ) : (
    <Image source={Resources.imgs.yk.pageHeader} style={styles.wordmark} />
  );
}

const styles = StyleSheet.create({
  wordmark: { width: scale(79), height: scale(32), resizeMode: 'contain' },
});
