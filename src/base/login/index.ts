export { LogoutService } from './flow/session';
