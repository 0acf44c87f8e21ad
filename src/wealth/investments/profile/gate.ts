import { KovError } from '@/core/errors';
import { EventBus } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { fetchAnswer, knownAnswer, useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { run } from '@/journeys/task/run';
import { getProfile, type InvestorProfile } from './operations';

/** Published with the new profile, or with nothing if the customer has left the questionnaire. */
export const UPDATE_SURVEY = 'UPDATE_SURVEY';

const NO_PROFILE: InvestorProfile = {
  codigoPerfilInvestidor: 0,
  codigoPerfil: 0,
  codigoTipoPerfil: 0,
  textoDescricaoPerfil: '',
  textoEstadoQuestionarioCliente: '',
  indicadorRecusaRespostaQuestionario: 'N',
};

/** For customers who have never answered the questionnaire, the bank may send an error instead of a profile. */
export const loadProfile = (): Promise<InvestorProfile> =>
  getProfile().catch((failure) => {
    if (failure instanceof KovError && failure.code === '400' && failure.message.includes('C006-020')) return NO_PROFILE;
    throw failure;
  });

export const useInvestorProfile = () => useAnswer(loadProfile);

/** With "REFUSAL", customers choose a product themselves and may refuse to answer. For advice, the answers are required. */
export type TypeCall = 'REFUSAL' | 'GOALS' | (string & {});

const isExpired = (profile: InvestorProfile) => profile.textoEstadoQuestionarioCliente === 'VENCIDO';

export function hasInvestorProfile(profile: InvestorProfile | undefined, typeCall?: TypeCall, mayBeExpired = false): boolean {
  if (!profile) return false;
  if (typeCall === 'REFUSAL' && isYes(profile.indicadorRecusaRespostaQuestionario)) return true;
  return profile.codigoPerfilInvestidor > 0 && (mayBeExpired || !isExpired(profile));
}

interface GateOptions {
  typeCall?: TypeCall;
  /** Unlike the bank's investments, pension plans accept a profile that has expired. */
  mayBeExpired?: boolean;
  /** Hides the button "Agora não". */
  hideDismiss?: boolean;
  /** Hides the close button in the header. */
  hideExit?: boolean;
  /** Replaces going back from the questionnaire's first page. */
  goBackAction?(): void;
}

export interface ProfileParams extends GateOptions {
  onCallback?(navigation: Navigation, profile?: InvestorProfile): void;
}

export const FOR_FUNDS: GateOptions = { typeCall: 'REFUSAL', hideExit: true };

/** Opens the questionnaire, then returns to the previous screen, with the new profile or without one. */
export const askForProfile = (navigation: Navigation, { goBackAction, ...options }: GateOptions = {}) =>
  new Promise<InvestorProfile | undefined>((resolve) => {
    const params: ProfileParams = {
      ...options,
      onCallback(own, profile) {
        EventBus.publish(UPDATE_SURVEY, profile);
        own.pop();
        resolve(profile);
      },
    };
    if (goBackAction) {
      params.goBackAction = () => {
        goBackAction();
        resolve(undefined);
      };
    }
    navigation.push('KovInvestorProfileV2', params);
  });

/**
 * Call this before any investment: `if (await validateProfile(navigation, options)) …`. It opens the questionnaire if needed, and
 * returns the profile. If there is none or if it can't be loaded, it returns undefined, and the customer stays on the screen.
 */
export async function validateProfile(navigation: Navigation, options: GateOptions = {}): Promise<InvestorProfile | undefined> {
  const isEnough = (profile?: InvestorProfile) => hasInvestorProfile(profile, options.typeCall, options.mayBeExpired);
  const known = knownAnswer(loadProfile) ?? (await run(() => fetchAnswer(loadProfile)));
  if (!known) return undefined;
  const profile = isEnough(known) ? known : await askForProfile(navigation, options);
  return isEnough(profile) ? profile : undefined;
}
