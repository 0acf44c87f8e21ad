import type { StyleProp, ViewStyle } from 'react-native';
import type { CodeRead, CodeType } from './code-read';

/**
 * "refused": the customer can be asked again; "blocked": only the settings help; "missing": there is no camera.
 */
export type CameraState = 'starting' | 'ready' | 'refused' | 'blocked' | 'missing';

export interface CodeCameraProps {
  /** The kinds of code that are looked for. */
  codes: CodeType[];
  torch: boolean;
  onRead(code: CodeRead): void;
  onState(state: CameraState, hasTorch?: boolean): void;
  style?: StyleProp<ViewStyle>;
}
