export { AbsoluteView, type AbsoluteViewPropsType, AbsoluteViewStyles, type AbsoluteViewStylesType } from './AbsoluteView';
export { measureInWindowFromRef } from './measure';
export { closeBottomSheet, openBottomSheet, type SheetEntry } from './openBottomSheet';
export { closeModal, type ModalEntry, onBackPress, openModal, setFocusToPreviousElement } from './openModal';
export { showToast, type ToastRequest } from './showToast';
export { type ToastPropsType, ToastStyles, type ToastStylesType } from './Toast';
export { Tooltip, type TooltipPropsType, TooltipStyles, type TooltipStylesType } from './Tooltip';
