export { FeatureFlag } from './FeatureFlag';
