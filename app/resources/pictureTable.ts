import type { ImageRequireSource } from 'react-native';

type PictureLoader = () => ImageRequireSource;

type PictureLoaders = { readonly [name: string]: PictureLoader | PictureLoaders };

type Typed<Table> = {
  readonly [Name in keyof Table]: Table[Name] extends PictureLoader ? PictureLoader : Typed<Table[Name]>;
};

/** A picture that is imported would be loaded with its table, so the tables require theirs; this gives them their type. */
export const pictures = <const Table extends PictureLoaders>(table: Table) => table as Typed<Table>;
