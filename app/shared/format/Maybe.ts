export type Maybe<T> = T | null | undefined;

/** A record as the backend sends it, which may leave out these fields. */
export type WithMaybe<T, Field extends keyof T> = Omit<T, Field> & { [Name in Field]?: Maybe<T[Name]> };
