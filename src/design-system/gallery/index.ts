export { photo } from './photo';
export { Sample } from './Sample';
