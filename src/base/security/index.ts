export { BiometrySwitch } from './biometry/BiometrySwitch';
export { FacetecFlags } from './FacetecFlags';
export { FaceBiometryManager } from './face-biometry/FaceBiometryManager';
export { DigitalReleaseBiometryService, saveYxoImageAndGetEncryptKey } from './face-biometry/face-biometry';
export { finishAnalysis } from './operations';
export { PENDENCIES, type PendingIssue } from './pending-signature/operations';
export { SecurityAlertUtils, type SecurityPush } from './SecurityAlertUtils';
export { SecurityQuestionnaireService } from './SecurityQuestionnaireService';
export { SecurityFlowTexts } from './texts';
