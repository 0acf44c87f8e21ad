import type { Membership, Plan, RewardType } from './operations';

export type TypeChange = 'Adesao' | 'Plano' | 'DataDebito' | 'Telefone' | 'Beneficio';

/** The data for joining the club, or for a change. */
export interface ClubDraft {
  typeChange: TypeChange;
  /** Only for joining and for changing the plan. */
  plan?: Plan;
  current?: Membership;
  /** Whether to show the introduction. */
  introduces?: boolean;
  joinRequest: Partial<Membership>;
  /** The date from which a new debit day applies. */
  clubChange: Pick<Partial<Membership>, 'dataInicioCobrancaMensalidade'>;
  changeData: Partial<Omit<Membership, 'codigoClubeBeneficio' | 'dataInicioCobrancaMensalidade'>>;
  reward?: RewardType;
}

export const isJoining = ({ typeChange }: ClubDraft) => typeChange === 'Adesao' || typeChange === 'Plano';

/** `date` is in the bank's format "DDMMYYYY". */
export function withDebitDay(draft: ClubDraft, diaDebitoMensalidade: number, date: string): Partial<ClubDraft> {
  const dataInicioCobrancaMensalidade = date.replace(/^(\d{2})(\d{2})(\d{4})$/, '$1/$2/$3');
  if (!isJoining(draft)) {
    return { clubChange: { dataInicioCobrancaMensalidade }, changeData: { ...draft.changeData, diaDebitoMensalidade } };
  }
  const { codigoClubeBeneficio } = draft.plan ?? {};
  return { joinRequest: { ...draft.joinRequest, codigoClubeBeneficio, diaDebitoMensalidade, dataInicioCobrancaMensalidade } };
}

export function withReward(draft: ClubDraft, rewards: RewardType[], chosen?: string): Partial<ClubDraft> {
  // The new plan has no bonus to choose from, so the one of another plan doesn't apply.
  if (rewards.length === 0 && isJoining(draft)) {
    return { reward: undefined, joinRequest: { ...draft.joinRequest, codigoPonto: undefined } };
  }
  const reward = rewards.find(({ codigoPonto }) => String(codigoPonto) === chosen);
  if (!reward) return {};
  const { codigoPonto } = reward;
  if (!isJoining(draft)) return { reward, changeData: { ...draft.changeData, codigoPonto } };
  return { reward, joinRequest: { ...draft.joinRequest, codigoPonto } };
}

/** Reads "(61) 99999-0000". Ignores incomplete numbers. */
export function withPhone(draft: ClubDraft, typed: string): Partial<ClubDraft> {
  const [, areaCode, start, end] = /^\((\d{2})\) (\d{5})-(\d{4})$/.exec(typed) ?? [];
  if (!areaCode) return {};
  const phone = {
    numeroDiscagemDiretaDistanciaBonificacao: Number(areaCode),
    numeroTelefoneBonificacao: Number(start + end),
  };
  if (!isJoining(draft)) return { changeData: { ...draft.changeData, ...phone } };
  return { joinRequest: { ...draft.joinRequest, ...phone } };
}

export const phoneOf = ({
  numeroDiscagemDiretaDistanciaBonificacao: areaCode,
  numeroTelefoneBonificacao: phone,
}: Partial<Membership>) => (phone ? `(${areaCode}) ${String(phone).replace(/(\d{4})$/, '-$1')}` : '');

/** The data to send. */
export const requestOf = (draft: ClubDraft): Partial<Membership> =>
  isJoining(draft)
    ? draft.joinRequest
    : { codigoClubeBeneficio: draft.current?.codigoClubeBeneficio, ...draft.clubChange, ...draft.changeData };
