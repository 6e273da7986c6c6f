export { WelcomeEvent } from './WelcomeEvent';
