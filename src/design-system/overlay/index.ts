export { OverlayHost } from './OverlayHost';
export {
  areScreensCovered,
  closeOverlay,
  focusOpener,
  isOverlayOpen,
  type OverlayEntry,
  openOverlay,
  type StateHandler,
  untilUncovered,
} from './stack';
