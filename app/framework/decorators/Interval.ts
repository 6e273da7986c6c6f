import type { ActionHandler } from '../app';

/** Stands on `onTick`: it runs at entry and then every so many seconds while the component is mounted. */
export function Interval(seconds: number) {
  return (onTick: ActionHandler): void => {
    onTick.tickInterval = seconds;
  };
}
