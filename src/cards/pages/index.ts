export { CardFace, CardThumb, hindranceOf } from './CardFace';
export { tellFailure } from './failure';
export { type Feedback, type Onboarding, type SecretRequest, showPage } from './records';
