import { logger, ScriptException } from '@/framework';

const SCRIPT_ERROR = /^\["(Type|Reference|Range|Syntax)Error"/;

const errors: string[] = [];

/** The app logs its own bugs and goes on, so no test would notice them. */
export function watchScriptErrors(): void {
  const logException = logger.exception.bind(logger);
  logger.exception = (exception, info, action) => {
    if (exception instanceof ScriptException) {
      const { originalError, message } = exception;
      errors.push(`${action}: ${originalError instanceof Error ? originalError.stack : message}`);
    }
    logException(exception, info, action);
  };
  // Analytics events catch their errors themselves.
  const logError = logger.error.bind(logger);
  logger.error = (input) => {
    const error = input.info?.errorObject;
    if (typeof error === 'string' && SCRIPT_ERROR.test(error)) errors.push(`${input.action}: ${error}`);
    logError(input);
  };
}

/** The script errors since the last call. A test that causes one on purpose takes it, or it fails. */
export const takeScriptErrors = (): string[] => errors.splice(0);
