import { ScriptException, type Exception } from '../exceptions';
import { createLogEntry, type LogContext } from './createLogEntry';
import { describeException } from './describeException';
import type { LogEntry, LogInput, LogResult } from './LogEntry';
import { MASK, stringifyWithMask, type Masks } from './mask';
import type { PersistInstance } from './PersistInstanceImpl';

export interface LoggerConfig {
  readonly serverURL: string;
  /** Patterns of the keys whose values never stand in a log record. */
  readonly maskedKeywords: Masks;
  readonly persist?: boolean;
  readonly customPersistInstance?: PersistInstance;
}

/** What the logger reads of the app when it makes a record. */
interface Surroundings {
  maskedKeywords(): Masks;
  appState(): unknown;
}

const MOST_RECORDS = 5000;
/** The size limit of all records together, in characters: one with the app's state can be as large as a thousand others. */
const LARGEST_QUEUE = 20_000_000;
const OUTDATED_AFTER = 7 * 24 * 60 * 60 * 1000;

const sizeOf = ({ info }: LogEntry): number =>
  Object.values(info).reduce((size, text) => size + text.length, 0);

export class LoggerImpl {
  private contextMap: LogContext = {};
  private logQueue: LogEntry[] = [];
  private queueSize = 0;
  /** How many records at the head of the queue are being uploaded. */
  private collectPosition = 0;
  private persistInstance: PersistInstance | null = null;

  constructor(private readonly surroundings: Surroundings) {}

  info(input: LogInput): void {
    this.createLog('OK', input);
  }

  warn(input: LogInput): void {
    this.createLog('WARN', input);
  }

  error(input: LogInput): void {
    this.createLog('ERROR', input);
  }

  exception(exception: Exception, info: LogInput['info'], action: string): void {
    const { result, errorCode, info: facts } = describeException(exception);
    const app_state = exception instanceof ScriptException ? this.appState() : undefined;
    this.createLog(result, {
      action,
      errorCode,
      errorMessage: exception.message,
      info: { ...info, ...facts, app_state },
    });
  }

  addContext(context: LogContext): void {
    this.contextMap = { ...this.contextMap, ...context };
  }

  removeContext(key: string): void {
    const { [key]: _removed, ...context } = this.contextMap;
    this.contextMap = context;
  }

  /** Hands out the oldest records for an upload; without a limit, all. */
  collect(limit = 0): readonly LogEntry[] {
    const { length } = this.logQueue;
    this.collectPosition = limit > 0 ? Math.min(limit, length) : length;
    return this.logQueue.slice(0, this.collectPosition);
  }

  /** Drops what the last `collect` handed out. */
  emptyLastCollection(): void {
    this.dropOldest(this.collectPosition);
  }

  persist(store: PersistInstance): void {
    this.persistInstance = store;
    const recovered = store.recover();
    this.logQueue.forEach((entry) => store.onCreate(entry));
    this.enqueue(recovered);
  }

  countPersisted(): number | undefined {
    return this.persistInstance?.count();
  }

  clearOutdatedLogs(entries: readonly LogEntry[]): void {
    const outdated = entries.filter(({ date }) => Date.now() - date.getTime() > OUTDATED_AFTER);
    this.persistInstance?.onDelete(outdated.map(({ _id }) => _id));
  }

  clearAllCache(): void {
    this.persistInstance?.clear();
  }

  private createLog(result: LogResult, input: LogInput): void {
    const entry = createLogEntry(result, input, this.contextMap, this.surroundings.maskedKeywords());
    this.persistInstance?.onCreate(entry);
    this.enqueue([entry]);
  }

  private enqueue(entries: readonly LogEntry[]): void {
    for (const entry of entries) {
      this.logQueue.push(entry);
      this.queueSize += sizeOf(entry);
    }
    while (this.logQueue.length > MOST_RECORDS || this.queueSize > LARGEST_QUEUE) {
      this.dropOldest(1);
    }
  }

  /** Also lowers the position, or the end of a running upload would drop records that were never sent. */
  private dropOldest(count: number): void {
    const dropped = this.logQueue.splice(0, count);
    this.queueSize -= dropped.reduce((size, entry) => size + sizeOf(entry), 0);
    this.collectPosition = Math.max(0, this.collectPosition - count);
    this.persistInstance?.onDelete(dropped.map(({ _id }) => _id));
  }

  private appState(): string | undefined {
    return stringifyWithMask(this.surroundings.maskedKeywords(), MASK, this.surroundings.appState());
  }
}
