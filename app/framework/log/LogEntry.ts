export type LogResult = 'OK' | 'WARN' | 'ERROR';

export interface LogEntry {
  readonly _id: string;
  readonly date: Date;
  readonly action?: string;
  /** In milliseconds. */
  readonly elapsedTime: number;
  readonly result: LogResult;
  readonly context: Readonly<Record<string, unknown>>;
  readonly info: Readonly<Record<string, string>>;
  readonly stats: Readonly<Record<string, number>>;
  readonly errorCode?: string;
  readonly errorMessage?: string;
}

/** What a caller says about an event; entries without a value are left out of the record. */
export interface LogInput {
  readonly action?: string;
  readonly elapsedTime?: number;
  readonly info?: Readonly<Record<string, string | null | undefined>>;
  readonly stats?: Readonly<Record<string, number | null | undefined>>;
  readonly errorCode?: string;
  readonly errorMessage?: string;
}
