export { WelcomeEvent } from './WelcomeEvent';
export { WelcomeLoaderSource } from './type';
