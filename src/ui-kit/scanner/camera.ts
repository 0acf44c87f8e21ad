import type { StyleProp, ViewStyle } from 'react-native';
import type { CodeRead, CodeType } from './code-read';

/** "refused": we may ask again. "blocked": only the phone's settings can change it. "missing": there is no camera. */
export type CameraState = 'starting' | 'ready' | 'refused' | 'blocked' | 'missing';

export interface CodeCameraProps {
  codes: CodeType[];
  torch: boolean;
  onRead(code: CodeRead): void;
  onState(state: CameraState, hasTorch?: boolean): void;
  style?: StyleProp<ViewStyle>;
}
