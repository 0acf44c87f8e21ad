import type { KindEntry, PixKey } from './kinds';

/** The screen that asks for a Pix key. Absent during the registration. */
export const SOURCE_SCREEN = {
  SIMPLE_RECEIVE: 'SIMPLE_RECEIVE',
  CUSTOMIZE_RECEIVE: 'CUSTOMIZE_RECEIVE',
  EDIT_PIX_KEY: 'EDIT_PIX_KEY',
} as const;

export interface PixKeyParams {
  receiveTypeList?: KindEntry[];
  receiveSourceScreen?: keyof typeof SOURCE_SCREEN;
  /** By default the current contract. */
  covenantNumber?: number;
  /** Called when the key can be used and the caller's screen is visible again. */
  callbackUpdatePix?(key: PixKey): void;
  clientName?: string;
}
