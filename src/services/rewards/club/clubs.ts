import { useAnswer } from '@/core/query';
import { inReais, isYes } from '@/core/text';
import {
  consultarBeneficiosAtivo,
  firstPage,
  getListAdvantagesBenefitsClub,
  getListTypeRewardClubBonus,
  type Plan,
} from './operations';

export const useClubs = () => useAnswer(consultarBeneficiosAtivo);

/** The advantages for the club's first page. */
export const useAdvantages = (code: number | undefined) =>
  useAnswer(getListAdvantagesBenefitsClub, code === undefined ? null : firstPage(code), {
    select: (all) => all.filter(({ indicadorExibicaoTelaPrincipal }) => isYes(indicadorExibicaoTelaPrincipal)),
  });

export const useRewards = (code: number | undefined) =>
  useAnswer(getListTypeRewardClubBonus, code === undefined ? null : firstPage(code));

export const describeFee = ({ valorMensalidade }: Plan) => `${inReais(valorMensalidade)} por mês`;
export const dayOf = (day: number) => `Todo dia ${day}`;
