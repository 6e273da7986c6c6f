import { responseErrorCode } from './responseErrorCode';

/** Answers a refusal by the backend's code. Every other failure goes on to the app's own error handler. */
export function handleErrorByCode(
  failure: unknown,
  answers: { readonly [code: string]: (() => void) | undefined },
): void {
  const answer = answers[responseErrorCode(failure) ?? ''];
  if (!answer) throw failure;
  answer();
}
