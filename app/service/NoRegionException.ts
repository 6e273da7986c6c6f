import { Exception } from '@/framework';

/** The map provider found no region for a place. */
export class NoRegionException extends Exception {
  readonly errorMessage?: string;

  constructor(message: string) {
    super(message);
    if (message) {
      this.errorMessage = message;
    }
  }
}
