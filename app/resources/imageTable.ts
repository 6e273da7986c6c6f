import type { ImageRequireSource } from 'react-native';

type ImageLoader = () => ImageRequireSource;

type ImageLoaders = { readonly [name: string]: ImageLoader | ImageLoaders };

type Typed<Table> = {
  readonly [Name in keyof Table]: Table[Name] extends ImageLoader ? ImageLoader : Typed<Table[Name]>;
};

/** An image that is imported would be loaded with its table, so the tables require theirs; this gives them their type. */
export const images = <const Table extends ImageLoaders>(table: Table) => table as Typed<Table>;
