import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CameraState } from '@/ui-kit/scanner/camera';
import type { Resolution, SeenFace } from './face';

export interface Photo {
  uri: string;
  /** 1 is upright. */
  orientation: number;
}

export interface FaceCameraHandle {
  takePicture(): Promise<Photo | undefined>;
}

export interface FaceCameraProps {
  ref: Ref<FaceCameraHandle>;
  onState(state: CameraState): void;
  /** For cameras whose pictures aren't as large as a phone's. */
  onResolution(resolution: Resolution): void;
  /** Called many times a second, also when no face is seen. */
  onFaces(faces: SeenFace[]): void;
  /** This camera can't tell a face from anything else. */
  onBlind(): void;
  style?: StyleProp<ViewStyle>;
}
