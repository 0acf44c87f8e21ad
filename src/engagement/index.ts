export { checkConnection } from './engine';
export { useMirvoEvent, withMirvoEvent } from './monitoring/withMirvoEvent';
