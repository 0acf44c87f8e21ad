import type { ReactNode } from 'react';
import { KovBottomSheet } from './KovBottomSheet';
import { type InfoBody, KovInformativeSheet } from './KovInformativeSheet';

export const SUPPORTED_OVERLAYS = { BOTTOM_SHEET_INFORMATIVE: 'BOTTOM_SHEET_INFORMATIVE' };

const BOTTOM_SHEET_INFORMATIVE_UNIQUE_ID = 'overlay-info';
const BOTTOM_SHEET_ERROR_UNIQUE_ID = 'overlay-error';

export interface OverlayParams {
  /** The kind of overlay. */
  name?: string;
  info?: InfoBody;
  error?: InfoBody;
  /** Drawn besides the sheets. */
  overlays?: ReactNode;
  /** Leaves both sheets out. */
  infoAuto?: boolean;
}

/** The sheets that a screen is opened with. */
function Sheets({ overlayParams }: { overlayParams?: OverlayParams | null }) {
  const { name, info, error, overlays, infoAuto } = overlayParams ?? {};
  if (name !== SUPPORTED_OVERLAYS.BOTTOM_SHEET_INFORMATIVE) return null;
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
  /** Shows those that are drawn; the failure lies on top. */
  showIfNeeded() {
    KovBottomSheet.show(BOTTOM_SHEET_INFORMATIVE_UNIQUE_ID);
    KovBottomSheet.show(BOTTOM_SHEET_ERROR_UNIQUE_ID);
  },
});
