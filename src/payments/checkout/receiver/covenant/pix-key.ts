import type { KindEntry, PixKey } from './kinds';

/** Who asks for the choice of a Pix key. Nobody: the sign-up. */
export const SOURCE_SCREEN = {
  SIMPLE_RECEIVE: 'SIMPLE_RECEIVE',
  CUSTOMIZE_RECEIVE: 'CUSTOMIZE_RECEIVE',
  EDIT_PIX_KEY: 'EDIT_PIX_KEY',
} as const;

export interface PixKeyParams {
  receiveTypeList?: KindEntry[];
  receiveSourceScreen?: keyof typeof SOURCE_SCREEN;
  /** By default that of the current covenant. */
  covenantNumber?: number;
  /** Called once the covenant has the key, and the caller's screen is in front again. */
  callbackUpdatePix?(key: PixKey): void;
  clientName?: string;
}
