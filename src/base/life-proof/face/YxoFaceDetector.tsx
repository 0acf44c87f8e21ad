import { FaceCaptureCamera, type FaceCaptureCameraProps } from './FaceCaptureCamera';

/** The face capture as a screen, for whoever opens it by its name. */
export default function YxoFaceDetector({ route: { params } }: { route: { params: FaceCaptureCameraProps } }) {
  return <FaceCaptureCamera {...params} />;
}
