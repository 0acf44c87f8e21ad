export { OverlayHost } from './OverlayHost';
export { areScreensCovered, closeOverlay, isOverlayOpen, type OverlayEntry, openOverlay, type StateHandler } from './stack';
