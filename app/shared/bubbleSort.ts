/** Sorts the list itself, ascending; equal items keep their order. */
export function bubbleSort<T>(list: T[], key: keyof T): T[] {
  return list.sort((left, right) => Number(left[key] > right[key]) - Number(left[key] < right[key]));
}
