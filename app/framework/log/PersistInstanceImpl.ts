/*
 * Keeps each log record as JSON under its own `_id`, so that single records can be added and
 * deleted without rewriting the others. Recovery reads them all back and sorts them by date, since
 * the logger drops records from the head of its queue as the oldest.
 */
import { KeyValueStore } from '@/platform/keyValueStore';
import { parseWithDate } from '../parseWithDate';
import type { LogEntry } from './LogEntry';

/** Stores log records so that they survive a restart. */
export interface PersistInstance {
  /**
   * Called before the records already queued are passed to `onCreate`; otherwise those would be
   * read back and queued twice.
   */
  recover(): readonly LogEntry[];
  onCreate(entry: LogEntry): void;
  onDelete(ids: readonly string[]): void;
  count(): number;
  clear(): void;
}

export class PersistInstanceImpl implements PersistInstance {
  private readonly store = new KeyValueStore('logs');

  recover(): readonly LogEntry[] {
    return this.store
      .getAllKeys()
      .flatMap((id) => this.read(id))
      .sort((a, b) => a.date.getTime() - b.date.getTime());
  }

  onCreate(entry: LogEntry): void {
    this.store.set(entry._id, JSON.stringify(entry));
  }

  onDelete(ids: readonly string[]): void {
    ids.forEach((id) => this.store.delete(id));
  }

  count(): number {
    return this.store.getAllKeys().length;
  }

  clear(): void {
    this.store.clearAll();
  }

  /** An unreadable record is ignored, since throwing would keep the app from starting. */
  private read(id: string): readonly LogEntry[] {
    try {
      return [parseWithDate(this.store.getString(id) ?? '') as LogEntry];
    } catch {
      // Deleted as well, so that `count` leaves it out and the next start doesn't meet it again.
      this.store.delete(id);
      return [];
    }
  }
}
