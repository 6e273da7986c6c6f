type Loaders = { readonly [name: string]: (() => unknown) | Loaders };

/** The table of values that a table of loaders produces. */
export type Loaded<Table> = {
  readonly [Name in keyof Table]: Table[Name] extends () => infer Entry ? Entry : Loaded<Table[Name]>;
};

/** Each entry is loaded when somebody reads it, so that start-up pays for the images of the first screen only. */
export function lazily<const Table extends Loaders>(loaders: Table): Loaded<Table>;
export function lazily(loaders: Loaders): object {
  const table = {};
  for (const [name, entry] of Object.entries(loaders)) {
    let loaded: unknown;
    Object.defineProperty(table, name, {
      enumerable: true,
      get: () => (loaded ??= typeof entry === 'function' ? entry() : lazily(entry)),
    });
  }
  return table;
}
