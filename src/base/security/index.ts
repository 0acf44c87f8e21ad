export { BiometrySwitch } from './biometry/BiometrySwitch';
export { FacetecFlags } from './FacetecFlags';
export { isKovCodeEnabled } from './kov-code/kov-code';
export { finishAnalysis } from './operations';
export { PENDENCIES, type PendingIssue } from './pending-signature/operations';
export { SecurityAlertUtils, type SecurityPush } from './SecurityAlertUtils';
export { SecurityQuestionnaireService } from './SecurityQuestionnaireService';
export { SecurityFlowTexts } from './texts';
