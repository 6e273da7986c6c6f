/** The keys of the pages and hop-ups that are opening or closing. */
const moving = new Set<string>();
const listeners = new Set<() => void>();

export const isMoving = (): boolean => moving.size > 0;

export function noteTransition(key: string, moves: boolean): void {
  if (moves) moving.add(key);
  else moving.delete(key);
  listeners.forEach((listener) => listener());
}

/** Returns what ends the subscription. */
export function onTransition(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Runs the task once no page or hop-up is opening or closing any more. */
export function whenAtRest(task: () => void): void {
  if (!isMoving()) return task();
  const stopListening = onTransition(() => {
    if (isMoving()) return;
    stopListening();
    task();
  });
}
