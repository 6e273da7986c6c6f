import { type ComponentType, type ReactNode, useLayoutEffect, useState } from 'react';

/** A component that is obtained when it is first mounted, and rendered before the customer sees the page without it. */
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
