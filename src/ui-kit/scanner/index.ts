export { KovCameraReader, type KovCameraReaderProps } from './KovCameraReader';
export { cameraReaderTypes } from './modes';
