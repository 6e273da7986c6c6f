import { Exception } from '@/framework';

/** A failure that the app raises on purpose. */
export class CrashException extends Exception {}
