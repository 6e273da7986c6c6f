export { WelcomeLoaderSource } from './type';
export { WelcomeEvent } from './WelcomeEvent';
