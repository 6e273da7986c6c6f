import { answeredCode } from './answeredCode';

/** Answers a refusal by the backend's code. Every other failure goes on to the app's own error handler. */
export function answerByCode(
  failure: unknown,
  answers: { readonly [code: string]: (() => void) | undefined },
): void {
  const answer = answers[answeredCode(failure) ?? ''];
  if (!answer) throw failure;
  answer();
}
