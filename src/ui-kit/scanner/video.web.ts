import { createElement, type RefObject, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { CameraState } from './camera';

const reasons: Record<string, CameraState> = { NotAllowedError: 'refused', SecurityError: 'blocked' };

interface Watching {
  /** Called with each new picture. `isOpen` tells whether it is still needed. */
  onPicture(shown: HTMLVideoElement, isOpen: () => boolean): Promise<void>;
  onState(state: CameraState): void;
}

/** Uses one of the browser's cameras while the component is mounted. Returns the ref for `drawVideo`. */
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
      // `mediaDevices` is missing on pages without HTTPS.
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

/** Waits before the next picture, so that the page stays responsive. */
export const pause = () => new Promise((resolve) => setTimeout(resolve, 200));
