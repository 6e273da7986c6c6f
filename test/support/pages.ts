import { Navigation } from '@/service/Navigation';

/** The names of the pages and hop-ups in the stack, lowest first. */
export const pages = (): string[] => Navigation.routes.map(({ name }) => name);
