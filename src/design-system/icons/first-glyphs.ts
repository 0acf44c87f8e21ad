import ArrowLeft from 'lucide/dist/esm/icons/arrow-left.mjs';
import Barcode from 'lucide/dist/esm/icons/barcode.mjs';
import ChevronDown from 'lucide/dist/esm/icons/chevron-down.mjs';
import ChevronRight from 'lucide/dist/esm/icons/chevron-right.mjs';
import CircleCheck from 'lucide/dist/esm/icons/circle-check.mjs';
import CircleExclamationPoint from 'lucide/dist/esm/icons/circle-exclamation-point.mjs';
import CircleQuestionMark from 'lucide/dist/esm/icons/circle-question-mark.mjs';
import CircleX from 'lucide/dist/esm/icons/circle-x.mjs';
import Eye from 'lucide/dist/esm/icons/eye.mjs';
import EyeOff from 'lucide/dist/esm/icons/eye-off.mjs';
import FingerprintPattern from 'lucide/dist/esm/icons/fingerprint-pattern.mjs';
import Info from 'lucide/dist/esm/icons/info.mjs';
import OctagonExclamationPoint from 'lucide/dist/esm/icons/octagon-exclamation-point.mjs';
import QrCode from 'lucide/dist/esm/icons/qr-code.mjs';
import ScanFace from 'lucide/dist/esm/icons/scan-face.mjs';
import Trash from 'lucide/dist/esm/icons/trash.mjs';
import TriangleExclamationPoint from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import User from 'lucide/dist/esm/icons/user.mjs';
import X from 'lucide/dist/esm/icons/x.mjs';
import type { GlyphNode } from './glyph-node';
import { kov } from './own-glyphs';

/**
 * Icons of the login and of the kits' messages. They are part of the first download, so they also appear without a connection.
 */
export const firstGlyphs: Record<string, GlyphNode> = {
  'rel-kov-icon': kov,
  'ui-back': ArrowLeft,
  'ui-close': X,
  'ui-close-small': X,
  'ui-clear': X,
  'ui-visible': Eye,
  'ui-hidden': EyeOff,
  'ui-information': Info,
  'ui-success': CircleCheck,
  'ui-warning': TriangleExclamationPoint,
  'ui-chevron-small-right': ChevronRight,
  'ui-chevron-large-right': ChevronRight,
  'ui-chevron-small-down': ChevronDown,
  'ui-support': CircleQuestionMark,
  'arrow-back': ArrowLeft,
  chevron: ChevronRight,
  close: X,
  'close-circle': CircleX,
  'ic-close-circle': CircleX,
  user: User,
  fingerprint: FingerprintPattern,
  'focus-face': ScanFace,
  'qr-code': QrCode,
  barcode: Barcode,
  'interface-information': Info,
  'interface-question-mark': CircleQuestionMark,
  'interface-alert-circle': CircleExclamationPoint,
  'interface-alert-diamond': OctagonExclamationPoint,
  'interface-alert-triangle': TriangleExclamationPoint,
  bin: Trash,
};
