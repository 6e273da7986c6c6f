/*
 * Renders `Screen` once for each header configuration, then `ScreenLeftIcon` in every pairing of
 * colour and icon type. The configurations are a few handmade ones followed by one for each value
 * of `HeaderType$Screen`, so a new type appears here without an edit. The button at the top pushes
 * the route `Terms`, which the kit's navigator maps to its own sample page.
 */
import { StyleSheet, View } from 'react-native';
import { Button, Screen } from '@/component';
import type { ScreenProps } from '@/component/Screen/Screen';
import { ScreenLeftIcon } from '@/component/Screen/ScreenLeftIcon';
import { HeaderType$Screen, IconColorType$Screen, IconType$Screen } from '@/component/Screen/screenLook';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

const alwaysShow = { alwaysShow: true };
const titleConfig = { title: 'Checkout' };

/**
 * The generated entries are spread last, so a header type named like a handmade entry would
 * replace it. Types starting with "Y" get no title, except `YELLOW`: it passes the first test but
 * fails the second, and so keeps `titleConfig`.
 */
const headers: Record<string, ScreenProps> = {
  'no look, with a line': { showLine: true, titleConfig, leftIconConfig: alwaysShow },
  'no way back': { titleConfig },
  'longest title and a text at the right': {
    titleConfig: { title: 'Choose where we should bring your dinner tonight' },
    leftIconConfig: alwaysShow,
    rightIconConfig: { title: 'Save' },
  },
  ...Object.fromEntries(
    Object.values(HeaderType$Screen).map((headerType) => [
      headerType,
      {
        headerType,
        titleConfig: headerType.startsWith('Y') && headerType !== 'YELLOW' ? undefined : titleConfig,
        leftIconConfig: alwaysShow,
      },
    ]),
  ),
};

/**
 * The icon grid has one row per colour; white icons get a dark ground to stand out from.
 */
export const PageHeaders = () => (
  <>
    <Button type="primary" style={styles.open} onPress={() => Navigation.push('Terms')}>
      Open a whole page
    </Button>
    {Object.entries(headers).map(([name, props]) => (
      <Sample key={name} name={name}>
        <View style={styles.page}>
          <Screen {...props} />
        </View>
      </Sample>
    ))}
    <Sample name="Left buttons by colour, each as arrow, cross and ring">
      {Object.values(IconColorType$Screen).map((iconColorType) => (
        <View key={iconColorType} style={[styles.icons, iconColorType === 'white' && styles.dark]}>
          {Object.values(IconType$Screen).map((iconType) => (
            <ScreenLeftIcon key={iconType} alwaysShow iconColorType={iconColorType} iconType={iconType} />
          ))}
        </View>
      ))}
    </Sample>
  </>
);

/**
 * The negative margin lets each header reach `scale(16)` beyond the sample's content on both
 * sides.
 */
const styles = StyleSheet.create({
  open: { width: '100%', marginBottom: scale(16) },
  page: { height: scale(88), marginHorizontal: scale(-16) },
  icons: { flexDirection: 'row', gap: scale(24) },
  dark: { backgroundColor: Color.Interactive.Default },
});
