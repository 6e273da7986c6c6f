/** The words of a search, such as "12-34" and "Main": at most three runs of letters and digits joined by hyphens. */
export const searchWords = (text: string): string[] => text.match(/[a-z\d]+(?:-[a-z\d]+){0,2}/gi) ?? [];
