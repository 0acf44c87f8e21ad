export const FeatureFlag: {
  FEATURES: Record<string, string> & { RATING: Record<string, string> };  // everywhere
  isFeatureEnabled(name: string): boolean;  // everywhere
  isFeatureEnabledRuleException(name: string): boolean;  // everywhere
  getFeatureValue(name: string): string | undefined;  // everywhere
  checkIfDeviceIsInPercentOfRule(deviceId: string, name: string): boolean; // everywhere
};
export function enabled(rule: { feature?: string; pilot?: string; platform?: "android" | "ios" }): boolean;  // all that is named holds
export const PILOT_APP_CONSTANTS: Record<string, string>;  // everywhere
export const PilotUser: { readonly pilotListWithRoutes: Record<string, string> };  // textoUrlPadrao (a screen) to textoUrlDesvio
export function isMobile35Pilot(): boolean;

export {};
