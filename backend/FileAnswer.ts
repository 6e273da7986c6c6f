/** A route returns this where the answer is no JSON, such as a picture. */
export class FileAnswer {
  constructor(
    readonly contentType: string,
    readonly content: Uint8Array | string,
  ) {}
}
