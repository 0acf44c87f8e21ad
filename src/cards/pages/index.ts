export { CardFace, hindranceOf } from './CardFace';
export { CardLine } from './CardLine';
export { tellFailure } from './failure';
export { LimitBar } from './LimitBar';
export { type Feedback, type Onboarding, type SecretRequest, showPage } from './records';
