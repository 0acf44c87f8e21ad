/*
 * Checks that the cropped face keeps the measured number of pixels on both systems. The drawing
 * library is replaced by a fake that notes the requested sizes in `asked` and lets the test decide
 * when the photo has loaded.
 */
import { render } from '@testing-library/react';
import { useImperativeHandle } from 'react';
import { PixelRatio, Platform } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { PictureCrop } from './PictureCrop.tsx';

const { OS } = Platform;
/**
 * Hoisted, because `vi.mock` is moved above the imports and its factory uses this object.
 */
const asked = vi.hoisted(() => ({ photo: {} as any, drawing: {} as any, onLoad() {} }));

vi.mock('react-native-svg', () => ({
  default: function Svg({ ref, children }: any) {
    useImperativeHandle(ref, () => ({
      toDataURL(callback: (base64: string) => void, size: object) {
        asked.drawing = size;
        callback('rosto');
      },
    }));
    return children;
  },
  Image({ width, height, onLoad }: any) {
    Object.assign(asked, { photo: { width, height }, onLoad });
    return null;
  },
}));

afterEach(() => {
  // A plain assignment isn't undone by `restoreAllMocks`, so the system is put back by hand.
  Platform.OS = OS;
  vi.restoreAllMocks();
});

test.each([
  ['android', 1],
  ['ios', 3],
] as const)('on %s, whose drawings have %i pixels per unit, the face has as many pixels as were measured', (system, density) => {
  Platform.OS = system;
  // The same for both systems, so the Android case proves that the value is ignored there.
  vi.spyOn(PixelRatio, 'get').mockReturnValue(3);
  const onEnd = vi.fn();
  const region = { left: 120, top: 180, width: 450, height: 600 };
  render(<PictureCrop uri="file:///foto.jpg" picture={{ width: 720, height: 960 }} region={region} onEnd={onEnd} />);
  asked.onLoad();
  expect(onEnd).toHaveBeenCalledExactlyOnceWith('data:image/png;base64,rosto');
  // On iOS 450 / 3 = 150 units, which make 450 pixels again when drawn.
  expect(asked.drawing).toEqual({ width: 450 / density, height: 600 / density });
  expect(asked.photo).toEqual({ width: 720 / density, height: 960 / density });
});
