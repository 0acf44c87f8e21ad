export { FacetecFlags } from './FacetecFlags';
export { finishAnalysis } from './operations';
export { SecurityAlertUtils, type SecurityPush } from './SecurityAlertUtils';
export { SecurityQuestionnaireService } from './SecurityQuestionnaireService';
export { SecurityFlowTexts } from './texts';
