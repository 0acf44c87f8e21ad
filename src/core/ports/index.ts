export { type Activity, addActivityListener, reportActivity } from './activity';
export { bringAhead, registerBringer } from './ahead';
export { journeyOpener, registerJourneyOpener } from './journey-opener';
export { type Kit, kit, registerKit } from './kit';
export { forgetPress, isRepeated, lastPressedView, rememberPress, takePressedView } from './lastPress';
