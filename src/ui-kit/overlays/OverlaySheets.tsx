/*
 * Turns a parameter object into up to two informative sheets, one for information and one for an
 * error, and opens them by id. Rendering only mounts the sheets; `showIfNeeded` has to be called
 * for them to open.
 */
import type { ReactNode } from 'react';
import { KovBottomSheet } from './KovBottomSheet';
import { type InfoBody, KovInformativeSheet } from './KovInformativeSheet';

export const SUPPORTED_OVERLAYS = { BOTTOM_SHEET_INFORMATIVE: 'BOTTOM_SHEET_INFORMATIVE' };

/**
 * `Sheets` mounts under these ids and `showIfNeeded` opens by them, so both have to use the same
 * ones.
 */
const BOTTOM_SHEET_INFORMATIVE_UNIQUE_ID = 'overlay-info';
const BOTTOM_SHEET_ERROR_UNIQUE_ID = 'overlay-error';

interface OverlayParams {
  /** The overlay's type. */
  name?: string;
  info?: InfoBody;
  error?: InfoBody;
  /** Additional elements next to the sheets. */
  overlays?: ReactNode;
  /** Draws neither of the sheets. */
  infoAuto?: boolean;
}

function Sheets({ overlayParams }: { overlayParams?: OverlayParams | null }) {
  const { name, info, error, overlays, infoAuto } = overlayParams ?? {};
  // With any other name, or without parameters, not even `overlays` is drawn. `infoAuto` is
  // narrower: it leaves out the two sheets and keeps `overlays`.
  if (name !== SUPPORTED_OVERLAYS.BOTTOM_SHEET_INFORMATIVE) return null;
  // The theme comes after the spread, so it wins over one in the content. 'error' also gives a
  // sheet without an icon the default error icon.
  const sheet = (id: string, content: InfoBody, theme: string) => (
    <KovBottomSheet id={id}>
      <KovInformativeSheet {...content} theme={theme} />
    </KovBottomSheet>
  );
  return (
    <>
      {info && !infoAuto && sheet(BOTTOM_SHEET_INFORMATIVE_UNIQUE_ID, info, 'info')}
      {error && !infoAuto && sheet(BOTTOM_SHEET_ERROR_UNIQUE_ID, error, 'error')}
      {overlays}
    </>
  );
}

export const OverlaySheets = Object.assign(Sheets, {
  /** Opens the sheets that exist. The error is on top. */
  showIfNeeded() {
    // This order puts the error on top, because it is opened last.
    KovBottomSheet.show(BOTTOM_SHEET_INFORMATIVE_UNIQUE_ID);
    KovBottomSheet.show(BOTTOM_SHEET_ERROR_UNIQUE_ID);
  },
});
