/** Settles like the promise, or with what `expire` returns or throws when the time is up first. */
export async function withTimeLimit<Result>(
  promise: Promise<Result>,
  milliseconds: number,
  expire: () => Result,
): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const expiry = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, milliseconds);
  });
  try {
    return await Promise.race([promise, expiry.then(expire)]);
  } finally {
    clearTimeout(timer);
  }
}
