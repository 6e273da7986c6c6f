import { Navigation } from '@/service/Navigation';
import {
  CollectionsLibraryClickSource,
  type CollectionsLibraryPageSource,
  type CollectionsPageSource,
} from './type';

export const openCollection = (id: string, pageSource: CollectionsPageSource): void =>
  Navigation.switch('Collections', { id, pageSource });

export const openLibrary = (pageSource: CollectionsLibraryPageSource): void =>
  Navigation.switch('CollectionsLibrary', { pageSource, clickSource: CollectionsLibraryClickSource.See_All });
