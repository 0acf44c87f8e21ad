/*
 * Folds series of readings through turn, starting without full screen, so that a reading builds on
 * the position before it.
 */
import { expect, it } from 'vitest';
import { type Lying, turn } from './turn';

it("follows the rotation of the phone, but doesn't override a button", () => {
  const held = (...readings: number[]) => readings.reduce<Lying>(turn, {});
  expect(held(4.9)).toEqual({});
  expect(held(6)).toEqual({ side: 'left' });
  expect(held(-6, -6)).toEqual({ side: 'right' }); // and doesn't flicker between two positions
  // 4.5 is too little to open the full screen, which takes more than 5, but closing takes less
  // than 4.
  expect(held(6, 4.5)).toEqual({ side: 'left' });
  expect(held(6, 3)).toEqual({});
  expect(turn({ side: 'left', byButton: true }, 0)).toEqual({ side: 'left', byButton: true });
});
