import { phoneModule } from '../phoneModule';

/** Without a value the user takes no part in the experiment. */
export interface Variant {
  readonly key?: string;
  readonly value?: string;
  readonly metadata?: object;
}

interface ExperimentUser {
  readonly user_id: string;
}

interface ExperimentSettings {
  readonly automaticExposureTracking: boolean;
  readonly fetchOnStart: boolean;
  readonly pollOnStart: boolean;
  /** JSON text of the flags that are decided on the phone. */
  readonly initialFlags: string;
}

export interface ExperimentClient {
  cacheReady(): Promise<void>;
  start(user: ExperimentUser): Promise<void>;
  fetch(user: ExperimentUser): Promise<void>;
  variant(flag: string): Variant | null | undefined;
  exposure(flag: string): void;
  all(): Readonly<Record<string, Variant>>;
  /** Keeps the initial flags. */
  clear(): void;
}

interface Experiment extends ExperimentClient {
  initializeWithAmplitudeAnalytics(deploymentKey: string, settings: ExperimentSettings): Promise<void>;
}

class ExperimentStandIn implements Experiment {
  variants: Record<string, Variant> = {};
  readonly exposures: string[] = [];

  async initializeWithAmplitudeAnalytics(): Promise<void> {}
  async cacheReady(): Promise<void> {}
  async start(): Promise<void> {}
  async fetch(): Promise<void> {}
  clear(): void {}

  variant(flag: string): Variant {
    return this.variants[flag] ?? {};
  }

  exposure(flag: string): void {
    this.exposures.push(flag);
  }

  all(): Readonly<Record<string, Variant>> {
    return this.variants;
  }
}

export const experimentStandIn = new ExperimentStandIn();

const experiment = phoneModule<Experiment>('Experiment', experimentStandIn);

/** The client takes the device and the app's version from the analytics' SDK, which has to run. */
export async function createExperimentClient(
  deploymentKey: string,
  settings: ExperimentSettings,
): Promise<ExperimentClient> {
  await experiment.initializeWithAmplitudeAnalytics(deploymentKey, settings);
  return experiment;
}
