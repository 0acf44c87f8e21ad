import { QelParametersPersistenceAS } from '@/core/storage';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { selfNamed } from './self-named';

/** A parameter from the server: a plain value, or a rule that holds for some phones and customers. */
interface Rule {
  value?: unknown;
  percent?: unknown;
  exceptions?: unknown;
}

const serverNames: Record<string, string> = {
  USE_INVOICE_APP_LUMENO: 'ccarUseInvcLumeno',
  NEW_LUMENO_E: 'multNewLumenoE',
  PGTO_QOR_PJ: 'multPGTO_QOR_PJ',
};

function ruleOf(name: string): Rule {
  const parameters = QelParametersPersistenceAS.qelParameters ?? {};
  const key = Object.hasOwn(serverNames, name) ? serverNames[name] : name;
  const found = Object.hasOwn(parameters, key) ? parameters[key] : undefined;
  return found !== null && typeof found === 'object' ? found : { value: found };
}

/** Maps a text to a number from 0 to 99, always the same one, to switch features on for a percentage of customers. */
function hundredth(text: string): number {
  let hash = 0;
  for (const character of text) hash = (Math.imul(hash, 31) + (character.codePointAt(0) ?? 0)) >>> 0;
  return hash % 100;
}

/**
 * The features that the server switches on or configures. `name` is a key of FEATURES or the server's own name. Before the
 * parameters are loaded, everything is off.
 */
export const FeatureFlag = {
  FEATURES: selfNamed({ ...serverNames, RATING: selfNamed({}) }) as Record<string, string> & { RATING: Record<string, string> },

  isFeatureEnabled: (name: string): boolean => isYes(ruleOf(name).value),

  /**
   * True if the feature is on for everybody, or if this customer or device is listed as an exception. An address without
   * exceptions is for everybody.
   */
  isFeatureEnabledRuleException(name: string): boolean {
    const { value, exceptions } = ruleOf(name);
    const named = [exceptions].flat().map(String);
    const isForAll = isYes(value) || (exceptions === undefined && /^http/i.test(String(value)));
    return isForAll || [KovUser.mci, QelParametersPersistenceAS.deviceId].some((id) => id && named.includes(id));
  },

  getFeatureValue(name: string): string | undefined {
    const { value } = ruleOf(name);
    return value === undefined || value === null ? undefined : String(value);
  },

  checkIfDeviceIsInPercentOfRule(deviceId: string, name: string): boolean {
    const { percent, value } = ruleOf(name);
    return Boolean(deviceId) && hundredth(deviceId) < Number(percent ?? value);
  },
};
