import type { Subscription } from '../Subscription';
import { onPhoneEvent } from './phoneEvents';

/** A metric as iOS writes it, with separators and a unit. */
type Metric = string | null | undefined;

export interface DailyInformation {
  cpuDic: { cumulativeCPUTime?: Metric; cumulativeCPUInstructions?: Metric };
  memoryDic: {
    peakMemoryUsage?: Metric;
    averageSuspendedMemory: {
      averageValue?: Metric;
      standardDeviation?: Metric;
      sampleCount?: Metric;
    };
  };
  elapsedTime: number;
  otherData: string;
}

/** What iOS measured of the app over a day, and its crash and hang reports. Android has neither. */
export const BridgeManager = {
  onDailyInformation: (listener: (information: DailyInformation) => void): Subscription =>
    onPhoneEvent('BridgeManager', 'SubscribeDailyInfo', listener),

  onDiagnosticInformation: (listener: (information: { info: string }) => void): Subscription =>
    onPhoneEvent('BridgeManager', 'SubscribeDiagnosticInfo', listener),
};
