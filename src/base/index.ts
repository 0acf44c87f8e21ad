export { handleSafeModeError } from './login';
