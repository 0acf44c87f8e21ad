export { OverlayHost } from './OverlayHost';
export { closeOverlay, isOverlayOpen, type OverlayEntry, openOverlay, type StateHandler } from './stack';
