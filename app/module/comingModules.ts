import type { ModuleName } from '@/framework/modules';

/**
 * Modules that others already send actions to and that aren't built yet; those actions are dropped silently.
 * The feature that brings the class removes its name here and its entry below.
 */
export const comingModules: readonly ModuleName[] = [];

declare module '@/framework/modules' {
  interface ModuleTypes {}
}
