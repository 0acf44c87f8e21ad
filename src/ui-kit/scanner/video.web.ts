import { createElement, type RefObject, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { CameraState } from './camera';

const reasons: Record<string, CameraState> = { NotAllowedError: 'refused', SecurityError: 'blocked' };

interface Watching {
  /** The picture moves. `isOpen` tells whether somebody still watches. */
  onPicture(shown: HTMLVideoElement, isOpen: () => boolean): Promise<void>;
  onState(state: CameraState): void;
}

/** One of the browser's cameras, for as long as the component is there. Gives the reference for `drawVideo`. */
export function useVideo(camera: MediaTrackConstraints, watching: Watching): RefObject<HTMLVideoElement | null> {
  const latest = useRef(watching);
  latest.current = watching;
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    let isOpen = true;
    let stream: MediaStream | undefined;
    const stop = () => {
      for (const track of stream?.getTracks() ?? []) track.stop();
    };

    async function start() {
      // A page that isn't served safely has no cameras at all.
      stream = await navigator.mediaDevices?.getUserMedia({ video: camera });
      const shown = video.current;
      if (!isOpen || !shown || !stream) {
        stop();
        if (isOpen) latest.current.onState('missing');
        return;
      }
      shown.srcObject = stream;
      await shown.play();
      if (isOpen) await latest.current.onPicture(shown, () => isOpen);
    }

    start().catch((failure) => isOpen && latest.current.onState(reasons[failure?.name] ?? 'missing'));
    return () => {
      isOpen = false;
      stop();
    };
  }, []);

  return video;
}

export const drawVideo = (ref: RefObject<HTMLVideoElement | null>, style: StyleProp<ViewStyle>, more = {}) =>
  createElement('video', {
    ref,
    muted: true,
    playsInline: true,
    'aria-hidden': true,
    style: { ...(StyleSheet.flatten(style) as object), objectFit: 'cover', ...more },
  });

/** Between two looks at the picture, so that the page stays quick. */
export const pause = () => new Promise((resolve) => setTimeout(resolve, 200));
