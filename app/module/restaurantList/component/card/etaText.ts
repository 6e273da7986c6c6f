import type { Maybe } from '@/shared/format/Maybe';
import type { EtaTimeRange } from '../../delivery/type';

export interface Estimates {
  timeRange: Maybe<EtaTimeRange>;
  /** The shorter estimate for members with fast pass. */
  fasPassTimeRange?: Maybe<EtaTimeRange>;
  /** One minute count in place of a range; local restaurants know only the range. */
  exactETA?: boolean;
  isLocalRestaurant?: boolean;
}

/** For example "25-35 min"; empty without an estimate. */
export function etaText({ timeRange, fasPassTimeRange, exactETA, isLocalRestaurant }: Estimates): string {
  const range = fasPassTimeRange ?? timeRange;
  if (!range) {
    return '';
  }
  if (exactETA && !isLocalRestaurant) {
    return `${range.eta_in_minutes} min`;
  }
  const { min_time_in_minutes: from, max_time_in_minutes: to } = range;
  const minutes = from === to ? `${to} min` : `${from}-${to} min`;
  return fasPassTimeRange ? `${minutes}  ` : minutes;
}
