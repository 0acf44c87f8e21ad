/*
 * Runs the browser's front camera, draws its video to a canvas again and again, and reports the
 * face found there. `useVideo` calls `onPicture`, which chooses the resolution, reports it before
 * 'ready', and starts the loop in `look`. `takePicture` uses the same drawing and resolution, so
 * positions from the detection also fit the picture taken.
 */
import { useImperativeHandle, useRef } from 'react';
import { drawVideo, pause, useVideo } from '@/ui-kit/scanner/video.web';
import type { FaceCameraProps } from './camera';
import { type Resolution, resolutions, type SeenFace } from './face';

const front = { facingMode: 'user', width: { ideal: 1280 }, height: { ideal: 960 } };

/** The browser's own face detection, which only a few browsers have. */
interface Detector {
  detect(source: HTMLCanvasElement): Promise<{ boundingBox: DOMRectReadOnly }[]>;
}

/** Draws what the customer sees: the middle of the video in portrait format, mirrored. */
function draw(video: HTMLVideoElement, { width, height }: Resolution): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  // The larger ratio fills the canvas and cuts off the rest. A video of 1280 by 960 for a picture
  // of 720 by 960 gives max(0.5625, 1) = 1, so 280 pixels are lost on each side.
  const scale = Math.max(width / video.videoWidth, height / video.videoHeight);
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  context.translate(width / 2, height / 2);
  // The negative factor mirrors around the origin, which the line above moved to the middle of the
  // canvas.
  context.scale(-scale, scale);
  context.drawImage(video, -video.videoWidth / 2, -video.videoHeight / 2);
  return canvas;
}

/** The browser's front camera. Face detection only works in some browsers. */
export function FaceCamera({ ref, style, ...props }: FaceCameraProps) {
  // The loop in `look` outlives a render, so it reads the current callbacks from here.
  const latest = useRef(props);
  latest.current = props;
  const resolution = useRef<Resolution>(resolutions.imagemHD);

  async function look(shown: HTMLVideoElement, isOpen: () => boolean) {
    const { FaceDetector } = window as { FaceDetector?: new (options: object) => Detector };
    if (!FaceDetector) {
      latest.current.onBlind();
      return;
    }
    const detector = new FaceDetector({ maxDetectedFaces: 1, fastMode: true });
    // Each round awaits the detection and a pause, so detections don't overlap. A failed one ends
    // the loop for good.
    while (isOpen()) {
      const picture = draw(shown, resolution.current);
      const found = await detector.detect(picture).catch(() => undefined);
      if (!found) latest.current.onBlind();
      // The camera may have closed during the detection, and a late result must not reach the
      // parent.
      if (!found || !isOpen()) return;
      latest.current.onFaces(found.map(({ boundingBox }) => inParts(boundingBox, resolution.current)));
      await pause();
    }
  }

  const video = useVideo(front, {
    onState: props.onState,
    onPicture(shown, isOpen) {
      resolution.current = shown.videoHeight < resolutions.imagemHD.height ? resolutions.imagemSD : resolutions.imagemHD;
      latest.current.onResolution(resolution.current);
      latest.current.onState('ready');
      return look(shown, isOpen);
    },
  });

  useImperativeHandle(ref, () => ({
    async takePicture() {
      const shown = video.current;
      // The width is 0 until the video's size is known, and there is nothing to draw before that.
      if (!shown?.videoWidth) return undefined;
      const turned = window.screen.orientation?.angle ?? 0;
      // Counts quarter turns from 1: an angle of 0 gives 1, and 90 gives 2.
      return { uri: draw(shown, resolution.current).toDataURL('image/jpeg', 1), orientation: 1 + turned / 90 };
    },
  }));

  return drawVideo(video, style, { transform: 'scaleX(-1)' });
}

/**
 * Turns pixels into fractions of the picture: x = 180 in a width of 720 becomes 0.25. `Detector`
 * declares neither an identity nor a turn of the head, so both are 0.
 */
const inParts = ({ x, y, width, height }: DOMRectReadOnly, picture: Resolution): SeenFace => ({
  id: 0,
  x: x / picture.width,
  y: y / picture.height,
  width: width / picture.width,
  height: height / picture.height,
  turn: 0,
});
