/*
 * Subscribes to the two native reports of iOS and writes each to the log: daily metrics as
 * information, diagnostics as errors. Metrics arrive as text with units, and `getNum` reduces them
 * to whole numbers before they are logged.
 */
import { logger } from '@/framework';
import { BridgeManager, type DailyInformation } from '@/platform/native/BridgeManager';
import { isIos } from '@/platform/os';

function logDailyInformation({ cpuDic, memoryDic, elapsedTime, otherData }: DailyInformation): void {
  // Can be read from the object declared below because this runs after the module has loaded. A
  // missing metric becomes 0; "1,234.5 MB" loses its comma and is parsed up to the point, giving
  // 1234 without its unit.
  const { getNum } = BridgeSubscribeService;
  const { averageValue, standardDeviation, sampleCount } = memoryDic.averageSuspendedMemory;
  logger.info({
    action: 'IOS_DAILY_INFORMATION',
    elapsedTime,
    info: { app_state: otherData },
    stats: {
      _metric_cumulativeCPUTime: getNum(cpuDic.cumulativeCPUTime),
      _metric_cumulativeCPUInstructions: getNum(cpuDic.cumulativeCPUInstructions),
      _metric_peakMemoryUsage: getNum(memoryDic.peakMemoryUsage),
      _metric_averageMemory: getNum(averageValue),
      _metric_averageMemoryStandardDeviation: getNum(standardDeviation),
      _metric_averageMemorySampleCount: getNum(sampleCount),
    },
  });
}

/** Turns the daily metrics and crash reports of iOS into log records. */
export const BridgeSubscribeService = {
  init(): void {
    // On other systems nothing is subscribed.
    if (!isIos) {
      return;
    }
    BridgeManager.onDailyInformation(logDailyInformation);
    BridgeManager.onDiagnosticInformation(({ info }) =>
      logger.error({
        action: 'IOS_DIAGNOSTIC_INFORMATION',
        errorCode: 'IOS_ERROR_CODE',
        errorMessage: '',
        info: { app_state: info },
      }),
    );
  },

  /** The whole number that a metric such as "1,234.5 MB" begins with. */
  getNum: (value: string | null | undefined): number =>
    value == null ? 0 : Number.parseInt(value.replaceAll(',', ''), 10),
};
