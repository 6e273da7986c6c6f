export { GCHomePageSource } from './type';
