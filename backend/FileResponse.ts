/** A route returns this where the answer is no JSON, such as an image. */
export class FileResponse {
  constructor(
    readonly contentType: string,
    readonly content: Uint8Array | string,
  ) {}
}
