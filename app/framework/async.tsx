import { useEffect, useState, type ComponentType, type ReactNode } from 'react';

/** A component that is obtained when it is first mounted. */
export function async<Props extends object>(
  loader: () => ComponentType<Props>,
  placeholder: ReactNode = null,
): ComponentType<Props> {
  return function AsyncWrapperComponent(props: Props) {
    const [Component, setComponent] = useState<ComponentType<Props> | null>(null);
    useEffect(() => setComponent(() => loader()), []);
    return Component ? <Component {...props} /> : placeholder;
  };
}
