/**
 * Chooses a strategy's screen, where all codes except 3 give SuggestedWalletScreen.
 */
export const WALLET_STRATEGY = 1;
export const RADAR_STRATEGY = 3;

export const screenOf = (strategyCod: number) =>
  strategyCod === RADAR_STRATEGY ? 'RadarFollowUpScreen' : 'SuggestedWalletScreen';
