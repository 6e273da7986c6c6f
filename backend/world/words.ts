export const wordsOf = (text: string): string[] => text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];

/** Every typed word must begin a known one: "harb st" finds "Harbor Street". */
export function fits(known: string, typed: string): boolean {
  const words = wordsOf(known);
  return wordsOf(typed).every((part) => words.some((word) => word.startsWith(part)));
}

/** "Lemon & Laurel" as "lemon-laurel". */
export const slugOf = (text: string): string => wordsOf(text).join('-');
