export { DecodedSubtitle } from './DecodedSubtitle';
export { InfoTooltip, type InfoTooltipProps } from './InfoTooltip';
export { KovAppRating } from './KovAppRating';
export { KovContextOfferAction, type KovContextOfferActionProps } from './KovContextOfferAction';
export { KovLoadingScreen, type KovLoadingScreenProps } from './KovLoadingScreen';
export { KovPaddedBlock } from './KovPaddedBlock';
export { KovRowContainer } from './KovRowContainer';
export { KovTimelineRow, type KovTimelineRowProps } from './KovTimelineRow';
