import { useEffect, useRef } from 'react';
import type { CodeCameraProps } from './camera';
import { findCodes } from './find-codes.web';
import { drawVideo, pause, useVideo } from './video.web';

const back = { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } };

/** The browser's camera, which looks for codes. */
export function CodeCamera({ torch, style, ...props }: CodeCameraProps) {
  const latest = useRef(props);
  latest.current = props;
  const track = useRef<MediaStreamTrack>(null);

  const video = useVideo(back, {
    onState: props.onState,
    async onPicture(shown, isOpen) {
      [track.current] = (shown.srcObject as MediaStream).getVideoTracks();
      latest.current.onState('ready', 'torch' in (track.current.getCapabilities?.() ?? {}));
      while (isOpen()) {
        const found = shown.readyState >= shown.HAVE_CURRENT_DATA ? await findCodes(shown).catch(() => []) : [];
        for (const code of found) if (isOpen() && latest.current.codes.includes(code.type ?? 'qr')) latest.current.onRead(code);
        await pause();
      }
    },
  });

  useEffect(() => {
    track.current?.applyConstraints({ advanced: [{ torch } as MediaTrackConstraintSet] }).catch(() => {});
  }, [torch]);

  return drawVideo(video, style);
}
