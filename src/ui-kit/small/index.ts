export { DecodedSubtitle } from './DecodedSubtitle';
export { InfoTooltip } from './InfoTooltip';
export { KovAppRating } from './KovAppRating';
export { KovContextOfferAction } from './KovContextOfferAction';
export { KovLoadingScreen } from './KovLoadingScreen';
export { KovPaddedBlock } from './KovPaddedBlock';
export { KovRowContainer } from './KovRowContainer';
export { KovTimelineRow } from './KovTimelineRow';
