export { type AlertType, Initializer, KovAlert, type KovAlertProps, KovErrorHandler, SecurityFlowAlert } from './KovAlert';
export { KovLoaderIndicator, preventKovLoaderFromStop, releaseKovLoader } from './KovLoaderIndicator';
export { KovModal, type ModalOptions } from './KovModal';
export { KovReinforcementAnimation } from './KovReinforcementAnimation';
export { KovToast } from './KovToast';
