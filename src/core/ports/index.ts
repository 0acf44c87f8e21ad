export { type Activity, addActivityListener, reportActivity } from './activity';
export { type Kit, kit, registerKit } from './kit';
export { registerTargetOpener, targetOpener } from './target-openers';
