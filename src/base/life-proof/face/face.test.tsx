import { act, render, screen } from '@testing-library/react';
import { AccessibilityInfo, Platform } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { FaceCameraProps, Photo } from './camera';
import { regionAround } from './crop';
import { FaceCaptureCamera } from './FaceCaptureCamera';
import {
  type FilaEstavelFace,
  faceHasAllValues,
  isEstavelFace,
  misplacement,
  readFace,
  resolutions,
  type SeenFace,
} from './face';
import type { PictureCropProps } from './PictureCrop';

const picture = resolutions.imagemHD;
const seen: SeenFace = { id: 7, x: 0.3, y: 0.3, width: 0.4, height: 0.35, turn: 0 };

test.each<[string, FilaEstavelFace, boolean]>([
  [
    'moved only after the second look',
    [
      { ID: 1, x: 9.2, y: 5 },
      { ID: 1, x: 9.9, y: 5.5 },
      { ID: 1, x: 30, y: 40 },
    ],
    true,
  ],
  [
    'moved before it',
    [
      { ID: 1, x: 9, y: 5 },
      { ID: 1, x: 10, y: 5 },
      { ID: 1, x: 10, y: 5 },
    ],
    false,
  ],
  [
    'was replaced by another',
    [
      { ID: 1, x: 9, y: 5 },
      { ID: 1, x: 9, y: 5 },
      { ID: 2, x: 9, y: 5 },
    ],
    false,
  ],
  [
    'was seen twice',
    [
      { ID: 1, x: 9, y: 5 },
      { ID: 1, x: 9, y: 5 },
    ],
    false,
  ],
])('a face that %s', (_, queue, isStill) => expect(isEstavelFace(queue)).toBe(isStill));

test.each<[string, Partial<SeenFace>, boolean, string?]>([
  ['in the right place', {}, true],
  ['turned away', { turn: 40 }, false],
  ['half outside', { x: -0.1 }, false],
  ['too far', { width: 0.2 }, true, 'far'],
  ['too near', { x: 0.1, width: 0.8 }, true, 'near'],
  ['off-centre', { x: 0.55 }, true, 'aside'],
])('a face %s', (_, change, isWhole, problem) => {
  const face = readFace({ ...seen, ...change }, picture);
  expect(faceHasAllValues(face)).toBe(isWhole);
  if (faceHasAllValues(face)) expect(misplacement(face, picture)).toBe(problem);
  expect(faceHasAllValues({ ...face, leftEarPosition: undefined })).toBe(false);
});

test.each([
  ['in the middle', { x: 200, y: 300 }, { width: 300, height: 400 }, { left: 130, top: 180, width: 445, height: 640 }],
  ['at the lower right edge', { x: 400, y: 600 }, { width: 300, height: 350 }, { left: 260, top: 360, width: 460, height: 600 }],
  ['beyond the upper left edge', { x: -50, y: -10 }, { width: 300, height: 300 }, { left: 0, top: 0, width: 357.5, height: 386 }],
])('the crop around a face that is %s stays inside the picture', (_, origin, size, region) => {
  expect(regionAround({ origin, size }, picture)).toEqual(region);
});

let camera: FaceCameraProps;
let photo: Photo | undefined;
vi.mock('./FaceCamera', () => ({
  FaceCamera(props: FaceCameraProps) {
    camera = props;
    Object.assign(props.ref as object, { current: { takePicture: async () => photo } });
    return null;
  },
}));
let crop: PictureCropProps;
vi.mock('./PictureCrop', () => ({
  PictureCrop(props: PictureCropProps) {
    crop = props;
    return null;
  },
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
const holdStill = async () => {
  for (let look = 0; look < 3; look++) await act(async () => camera.onFaces([seen]));
};

test('a face that keeps still is photographed upright, and only once', async () => {
  const [onResultCamera, onCloseCamera] = [vi.fn(), vi.fn()];
  const owner = { onResultCamera, onCloseCamera, renderCameraAutenticar: true };
  const { rerender } = render(<FaceCaptureCamera {...owner} />);
  act(() => camera.onState('ready'));

  photo = { uri: 'deitada', orientation: 2 };
  await holdStill();
  expect(screen.queryByLabelText('Processando')).toBeNull();

  photo = { uri: 'em pé', orientation: 1 };
  await holdStill();
  expect(crop.uri).toBe('em pé');
  act(() => crop.onEnd(undefined)); // the photo couldn't be cropped
  expect(screen.queryByLabelText('Processando')).toBeNull();

  await holdStill();
  act(() => void vi.advanceTimersByTime(10_000)); // the phone never answers
  expect(screen.queryByLabelText('Processando')).toBeNull();

  await holdStill();
  act(() => crop.onEnd('rosto'));
  act(() => crop.onEnd('rosto'));
  expect(onResultCamera).toHaveBeenCalledExactlyOnceWith('rosto', true);

  act(() => screen.getByText('Entrar com senha').click());
  expect(onCloseCamera).toHaveBeenCalledExactlyOnceWith('Usar senha');
  rerender(<FaceCaptureCamera {...owner} obrigatorio />);
  expect(screen.queryByText('Entrar com senha')).toBeNull();
});

test("an iPhone tells customers who can't see the frame how to hold the phone", async () => {
  const { OS } = Platform;
  Platform.OS = 'ios';
  const say = vi.spyOn(AccessibilityInfo, 'announceForAccessibility');
  render(<FaceCaptureCamera onResultCamera={vi.fn()} onCloseCamera={vi.fn()} />);
  expect(say).not.toHaveBeenCalled();
  act(() => camera.onState('ready'));
  act(() => camera.onFaces([{ ...seen, width: 0.2 }]));
  act(() => void vi.advanceTimersByTime(5000));
  expect(say).toHaveBeenLastCalledWith('Aproxime o rosto');
  say.mockRestore();
  Platform.OS = OS;
});
