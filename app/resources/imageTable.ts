import type { ImageRequireSource } from 'react-native';

type ImageLoader = () => ImageRequireSource;

type ImageLoaders = { readonly [name: string]: ImageLoader | ImageLoaders };

type Typed<Table> = {
  readonly [Name in keyof Table]: Table[Name] extends ImageLoader ? ImageLoader : Typed<Table[Name]>;
};

/** Types a required image. The tables use `require` because an imported image would load with its table. */
export const images = <const Table extends ImageLoaders>(table: Table) => table as Typed<Table>;
