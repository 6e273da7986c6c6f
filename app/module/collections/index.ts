import { actionsOf } from '@/framework';

export { ExploreCollections } from './component/ExploreCollections';
export { CollectionsSection } from './home/CollectionsSection';
export { collectionsQuery } from './collectionsQuery';

export const collectionsAction = actionsOf('collections');
export const collectionsLibraryAction = actionsOf('collectionsLibrary');
