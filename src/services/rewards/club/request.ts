import type { Membership, Plan, RewardType } from './operations';

export type TypeChange = 'Adesao' | 'Plano' | 'DataDebito' | 'Telefone' | 'Beneficio';

/** What the customer puts together, to join the club or to change something there. */
export interface ClubDraft {
  typeChange: TypeChange;
  /** To join, or for another plan. */
  plan?: Plan;
  current?: Membership;
  /** Whether the introduction is still to be shown. */
  introduces?: boolean;
  joinRequest: Partial<Membership>;
  /** From when the fee is charged on another day. */
  clubChange: Pick<Partial<Membership>, 'dataInicioCobrancaMensalidade'>;
  changeData: Partial<Omit<Membership, 'codigoClubeBeneficio' | 'dataInicioCobrancaMensalidade'>>;
  reward?: RewardType;
}

const joins = ({ typeChange }: ClubDraft) => typeChange === 'Adesao' || typeChange === 'Plano';

/** `date` is the bank's "DDMMYYYY". */
export function withDebitDay(draft: ClubDraft, diaDebitoMensalidade: number, date: string): Partial<ClubDraft> {
  const dataInicioCobrancaMensalidade = date.replace(/^(\d{2})(\d{2})(\d{4})$/, '$1/$2/$3');
  if (!joins(draft)) {
    return { clubChange: { dataInicioCobrancaMensalidade }, changeData: { ...draft.changeData, diaDebitoMensalidade } };
  }
  const { codigoClubeBeneficio } = draft.plan ?? {};
  return { joinRequest: { ...draft.joinRequest, codigoClubeBeneficio, diaDebitoMensalidade, dataInicioCobrancaMensalidade } };
}

export function withReward(draft: ClubDraft, rewards: RewardType[], code: number): Partial<ClubDraft> {
  const reward = rewards.find(({ codigoPonto }) => codigoPonto === code);
  if (!reward) return {};
  const { codigoPonto } = reward;
  if (!joins(draft)) return { reward, changeData: { ...draft.changeData, codigoPonto } };
  return { reward, joinRequest: { ...draft.joinRequest, codigoPonto } };
}

/** "(61) 99999-0000". What isn't complete changes nothing. */
export function withPhone(draft: ClubDraft, typed: string): Partial<ClubDraft> {
  const [, areaCode, start, end] = /^\((\d{2})\) (\d{5})-(\d{4})$/.exec(typed) ?? [];
  if (!areaCode) return {};
  const phone = {
    numeroDiscagemDiretaDistanciaBonificacao: Number(areaCode),
    numeroTelefoneBonificacao: Number(start + end),
  };
  if (!joins(draft)) return { changeData: { ...draft.changeData, ...phone } };
  return { joinRequest: { ...draft.joinRequest, ...phone } };
}

export const phoneOf = ({
  numeroDiscagemDiretaDistanciaBonificacao: areaCode,
  numeroTelefoneBonificacao: phone,
}: Partial<Membership>) => (phone ? `(${areaCode}) ${String(phone).replace(/(\d{4})$/, '-$1')}` : '');

/** What goes to the bank. */
export const requestOf = (draft: ClubDraft): Partial<Membership> =>
  joins(draft)
    ? draft.joinRequest
    : { codigoClubeBeneficio: draft.current?.codigoClubeBeneficio, ...draft.clubChange, ...draft.changeData };

export const isJoining = joins;
