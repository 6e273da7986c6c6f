import type { DateOnly, YKCycleRecord } from '../../common/type';
import { YKRDPUtil } from '../../common/YKRDPUtil';
import type { YKRDPState } from '../type';

/** The day that the customer has chosen for a week, or else its earliest. */
export const getShownDate = (
  cycle: YKCycleRecord,
  chosen: YKRDPState['selectedCycleDeliveryDate'],
): DateOnly => chosen[cycle.id] ?? YKRDPUtil.getEarliestDeliveryDate(cycle);
