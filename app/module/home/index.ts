export { HomeEvent } from './HomeEvent';
export { PushPromptPageSource } from './type';
