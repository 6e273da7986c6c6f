/** Returned by a route whose response is not JSON, such as an image. */
export class FileResponse {
  constructor(
    readonly contentType: string,
    readonly content: Uint8Array | string,
  ) {}
}
