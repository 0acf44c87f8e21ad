import type { ScreenProps } from '@/core/navigation';
import { FaceCaptureCamera, type FaceCaptureCameraProps } from './FaceCaptureCamera';

/** The face capture as a screen, so that it can be opened by name. */
export default function YxoFaceDetector({ route: { params } }: ScreenProps<FaceCaptureCameraProps>) {
  return <FaceCaptureCamera {...params} />;
}
