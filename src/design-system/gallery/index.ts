export { Sample } from './Sample';
