import { type ComponentType, type ReactNode, useLayoutEffect, useState } from 'react';

/** Loads a component when it is first mounted, early enough that the page is never seen without it. */
export function async<Props extends object>(
  loader: () => ComponentType<Props>,
  placeholder: ReactNode = null,
): ComponentType<Props> {
  return function AsyncWrapperComponent(props: Props) {
    const [Component, setComponent] = useState<ComponentType<Props> | null>(null);
    useLayoutEffect(() => setComponent(() => loader()), []);
    return Component ? <Component {...props} /> : placeholder;
  };
}
