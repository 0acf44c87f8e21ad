export { LogoutService } from './session';
