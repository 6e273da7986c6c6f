export { IDPSource, IDPViewed$ClickSource, IDPViewed$PageSource } from './sources';
