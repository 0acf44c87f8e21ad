import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import { EventBus } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { run } from '@/journeys/task/run';
import { isYes } from '../shared/format';
import { getProfile, type InvestorProfile } from './operations';

/** Carries the profile that the questionnaire has given, or nothing when it was left. */
export const UPDATE_SURVEY = 'UPDATE_SURVEY';

const NO_PROFILE: InvestorProfile = {
  codigoPerfilInvestidor: 0,
  codigoPerfil: 0,
  codigoTipoPerfil: 0,
  textoDescricaoPerfil: '',
  textoEstadoQuestionarioCliente: '',
  indicadorRecusaRespostaQuestionario: 'N',
};

/** Of a customer who has never answered, the bank may tell by a refusal. */
const readProfile = () =>
  getProfile().catch((failure) => {
    if (failure instanceof KovError && failure.code === '400' && failure.message.includes('C006-020')) return NO_PROFILE;
    throw failure;
  });

/** The one copy of the profile. The questionnaire puts the new one here, so every screen has it at once. */
export const profileQuery = { queryKey: ['investor profile'], queryFn: readProfile, staleTime: 10 * 60_000 };

export const useInvestorProfile = () => useQuery(profileQuery, queryClient);

/** "REFUSAL": the customer picks a product alone, and may decline to answer. Advice can't be given without answers. */
export type TypeCall = 'REFUSAL' | 'GOALS' | (string & {});

const isExpired = (profile: InvestorProfile) => profile.textoEstadoQuestionarioCliente === 'VENCIDO';

export function hasInvestorProfile(profile: InvestorProfile | undefined, typeCall?: TypeCall): boolean {
  if (!profile) return false;
  if (typeCall === 'REFUSAL' && isYes(profile.indicadorRecusaRespostaQuestionario)) return true;
  return profile.codigoPerfilInvestidor > 0 && !isExpired(profile);
}

interface GateOptions {
  typeCall?: TypeCall;
  /** Leaves out "Agora não". */
  hideDismiss?: boolean;
  /** Leaves out the cross in the bar. */
  hideExit?: boolean;
  /** Takes the place of going back from the questionnaire's first page. */
  goBackAction?(): void;
}

export interface ProfileParams extends GateOptions {
  onCallback?(navigation: Navigation, profile?: InvestorProfile): void;
}

export const FOR_FUNDS: GateOptions = { typeCall: 'REFUSAL', hideDismiss: false, hideExit: true };

/** Opens the questionnaire, and comes back to the asking screen with the new profile or with none. */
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
 * The one gate before any investment: `if (await validateProfile(navigation, options)) …`. It gives the profile, after the
 * questionnaire where that is needed. Without one, or when the bank can't say, it gives nothing, and the customer stays.
 */
export async function validateProfile(navigation: Navigation, options: GateOptions = {}): Promise<InvestorProfile | undefined> {
  const known =
    queryClient.getQueryData<InvestorProfile>(profileQuery.queryKey) ?? (await run(() => queryClient.fetchQuery(profileQuery)));
  if (!known) return undefined;
  const profile = hasInvestorProfile(known, options.typeCall) ? known : await askForProfile(navigation, options);
  return hasInvestorProfile(profile, options.typeCall) ? profile : undefined;
}
