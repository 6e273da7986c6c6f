/*
 * Lays a dark box with a spinner and an optional caption over the parent. It can be shown in two
 * ways, by the `loading` prop or by calling the handle in `ref`, and it stays until neither asks
 * for it.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';

export interface InlineLoadingMaskHandle {
  showLoading(text?: string): void;
  /**
   * Takes back only `showLoading`; a mask held by the `loading` prop remains.
   */
  hideLoading(): void;
}

export interface InlineLoadingMaskProps {
  loading?: boolean;
  loadingText?: string;
  style?: StyleProp<ViewStyle>;
  maskStyle?: StyleProp<ViewStyle>;
  indicatorColor?: string;
  ref?: Ref<InlineLoadingMaskHandle>;
}

/**
 * Claiming the touch as it starts keeps it from a view beneath the cover.
 */
const takeEveryTouch = () => true;

/** Covers its parent while that is busy, and keeps taps away from it. */
export function InlineLoadingMask({
  loading = false,
  loadingText,
  style,
  maskStyle,
  indicatorColor = 'white',
  ref,
}: InlineLoadingMaskProps) {
  // An object rather than a bare text, so that a call without a text still shows the mask.
  const [called, setCalled] = useState<{ text: string } | null>(null);

  useImperativeHandle(
    ref,
    () => ({
      showLoading: (text = '') => setCalled({ text }),
      hideLoading: () => setCalled(null),
    }),
    [],
  );

  if (!loading && !called) {
    return null;
  }
  // The prop wins: a text given to `showLoading` appears only when `loadingText` is unset or
  // empty.
  const caption = loadingText || called?.text;
  return (
    <View onStartShouldSetResponder={takeEveryTouch} style={[styles.cover, style]}>
      <View style={[styles.mask, maskStyle]}>
        <ActivityIndicator {...testID('loading symbol')} size="large" color={indicatorColor} />
        {!!caption && <Text style={styles.caption}>{caption}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  mask: {
    alignItems: 'center',
    padding: scale(10),
    borderRadius: scale(5),
    backgroundColor: CommonStyles.color.black80,
  },
  caption: { ...CommonStyles.ctasPrimarySecondary, marginTop: scale(10) },
});
