import { type Ref, useCallback, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

type Size = Pick<HTMLElement, 'clientWidth' | 'clientHeight'>;

interface ListCellProps extends ViewProps {
  /** The list measures the row with it. */
  ref?: Ref<Size>;
}

/**
 * What a virtualised list puts each row in.
 *
 * In browsers a row's size is told a moment late, to the listener of the place that the row had before; in a list that
 * has become shorter, that place may be gone. And a covered page measures 0 there, so that all of the list's rows would
 * seem to have room and be rendered: a covered row keeps the size that it had.
 */
export function ListCell({ ref, onLayout, ...rest }: ListCellProps) {
  const view = useRef<View & Size>(null);
  useImperativeHandle(ref, () => {
    let size: Size = { clientWidth: 0, clientHeight: 0 };
    const measure = () => {
      const { clientWidth, clientHeight } = view.current ?? size;
      if (clientWidth) size = { clientWidth, clientHeight };
      return size;
    };
    return {
      get clientWidth() {
        return measure().clientWidth;
      },
      get clientHeight() {
        return measure().clientHeight;
      },
    };
  }, []);

  const listener = useRef(onLayout);
  useLayoutEffect(() => {
    listener.current = onLayout;
  }, [onLayout]);
  const report = useCallback((event: LayoutChangeEvent) => listener.current?.(event), []);
  return <View {...rest} ref={view} onLayout={report} />;
}
