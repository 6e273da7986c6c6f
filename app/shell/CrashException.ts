import { Exception } from '@/framework';

/** An error that the app throws on purpose. */
export class CrashException extends Exception {}
