/*
 * Starts the app: loading this module runs bootstrap once.
 */
import { bootstrap } from './app/shell/bootstrap';

bootstrap();
