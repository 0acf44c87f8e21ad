import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CameraState } from '@/ui-kit/scanner/camera';
import type { Resolution, SeenFace } from './face';

export interface Photo {
  uri: string;
  /** 1 means upright. */
  orientation: number;
}

export interface FaceCameraHandle {
  takePicture(): Promise<Photo | undefined>;
}

export interface FaceCameraProps {
  ref: Ref<FaceCameraHandle>;
  onState(state: CameraState): void;
  /** Only called by cameras whose pictures differ in size from a phone's. */
  onResolution(resolution: Resolution): void;
  /** Called many times per second, with an empty list if there is no face. */
  onFaces(faces: SeenFace[]): void;
  /** Called if this camera can't detect faces. */
  onBlind(): void;
  style?: StyleProp<ViewStyle>;
}
