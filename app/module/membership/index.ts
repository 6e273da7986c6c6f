/*
 * Gathers the module's exports and puts `EntryPoint` behind a dynamic import, wrapped by `async`
 * with its props type.
 */
import { async } from '@/framework';
import type { EntryPointProps } from './component/EntryPoint';

export { benefitRows } from './component/benefitRows';
export { MembershipEvent } from './MembershipEvent';
export { MembershipUtil } from './MembershipUtil';

export const EntryPoint = async<EntryPointProps>(() => sync(import('./component/EntryPoint')).EntryPoint);
