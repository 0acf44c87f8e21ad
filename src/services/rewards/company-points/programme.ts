import type { Navigation } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import {
  type BenefitItem,
  type CompanyBenefit,
  consultarPontos,
  listarBeneficiosRequest,
  verificateParticipant,
} from './operations';

/** If the bank can't say whether a company takes part, the points and benefits show what it can do. */
export const takesPart = async (ask = verificateParticipant) => (await optional(ask())) !== false;

/** Returns null if the company doesn't take part. */
const loadCompanyPoints = async () => ((await takesPart()) ? consultarPontos() : null);
export const useCompanyPoints = () => useAnswer(loadCompanyPoints);

export const useBenefits = () => useAnswer(listarBeneficiosRequest);

export const findBenefit = (benefits: CompanyBenefit[] | undefined, code?: string | number) =>
  benefits?.find(({ codigoBeneficioPessoaJuridica }) => String(codigoBeneficioPessoaJuridica) === String(code));

/** Opens the next screen for the chosen benefit. It depends on whether the company has enough points. */
export function redeem(
  { codigoBeneficioPessoaJuridica: codigoVoucher, ...benefit }: CompanyBenefit,
  pontos: number,
  navigation: Navigation,
  beneficio?: BenefitItem,
) {
  const { quantidadeMinimoPontoResgate: voucher, valorBeneficioPessoaJuridica: valor } = benefit;
  if (pontos >= voucher) navigation.navigate('ContractForm', { codigoVoucher, valor, beneficio });
  else navigation.navigate('NoHavePoints', { pontos, voucher });
}
