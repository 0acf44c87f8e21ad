import { createElement, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { CameraState, CodeCameraProps } from './camera';
import { findCodes } from './find-codes.web';

/** Between two looks at the picture, so that the page stays quick. */
const PAUSE = 200;

const wanted = { video: { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } } };

const reasons: Record<string, CameraState> = { NotAllowedError: 'refused', SecurityError: 'blocked' };

/** The browser's camera, which looks for codes. */
export function CodeCamera({ torch, style, ...props }: CodeCameraProps) {
  const latest = useRef(props);
  latest.current = props;
  const video = useRef<HTMLVideoElement>(null);
  const track = useRef<MediaStreamTrack>(null);

  useEffect(() => {
    let isOpen = true;

    async function look(shown: HTMLVideoElement) {
      while (isOpen) {
        const found = shown.readyState >= shown.HAVE_CURRENT_DATA ? await findCodes(shown).catch(() => []) : [];
        for (const code of found) if (isOpen && latest.current.codes.includes(code.type ?? 'qr')) latest.current.onRead(code);
        await new Promise((resolve) => setTimeout(resolve, PAUSE));
      }
    }

    async function start() {
      // A page that isn't served safely has no cameras at all.
      const stream = await navigator.mediaDevices?.getUserMedia(wanted);
      const shown = video.current;
      if (!isOpen || !shown || !stream) {
        for (const each of stream?.getTracks() ?? []) each.stop();
        if (isOpen) latest.current.onState('missing');
        return;
      }
      [track.current] = stream.getVideoTracks();
      shown.srcObject = stream;
      await shown.play();
      if (!isOpen) return;
      latest.current.onState('ready', 'torch' in (track.current.getCapabilities?.() ?? {}));
      void look(shown);
    }

    start().catch((failure) => isOpen && latest.current.onState(reasons[failure?.name] ?? 'missing'));
    return () => {
      isOpen = false;
      track.current?.stop();
    };
  }, []);

  useEffect(() => {
    track.current?.applyConstraints({ advanced: [{ torch } as MediaTrackConstraintSet] }).catch(() => {});
  }, [torch]);

  return createElement('video', {
    ref: video,
    muted: true,
    playsInline: true,
    'aria-hidden': true,
    style: { ...(StyleSheet.flatten(style) as object), objectFit: 'cover' },
  });
}
