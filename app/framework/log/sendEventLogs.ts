import { frameworkAjax } from '../ajax';
import { app } from '../app';
import { APIException } from '../exceptions';

const BATCH_SIZE = 200;
const TIME_OUT = 30_000;

async function post(url: string, body: object): Promise<void> {
  const abortion = new AbortController();
  const timer = setTimeout(() => abortion.abort(), TIME_OUT);
  try {
    await frameworkAjax('POST', url, {}, body, true, abortion.signal);
  } finally {
    clearTimeout(timer);
  }
}

async function uploadBatch(): Promise<void> {
  const { logger, loggerConfig } = app;
  const events = loggerConfig ? logger.collect(BATCH_SIZE) : [];
  if (!loggerConfig || events.length === 0) {
    return;
  }
  try {
    await post(loggerConfig.serverURL, { events });
    logger.emptyLastCollection();
  } catch (error) {
    // A rejected batch would be rejected again; without a usable response it stays queued.
    if (error instanceof APIException) {
      logger.emptyLastCollection();
      logger.exception(error, { dropped_logs: String(events.length) }, '@@framework/logger');
    }
  }
}

let lastUpload = Promise.resolve();

/** Sends the oldest queued records. Uploads follow each other: the queue knows one batch at a time. */
export function sendEventLogs(): Promise<void> {
  lastUpload = lastUpload.then(uploadBatch);
  return lastUpload;
}
