import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import {
  type BenefitItem,
  type CompanyBenefit,
  consultarPontos,
  listarBeneficiosRequest,
  verificateParticipant,
} from './operations';

export const COMPANY_POINTS = 'company points';

/** Fails if the number is missing, because it mustn't be shown as zero. */
export async function findPoints(total = consultarPontos): Promise<number> {
  const { pontosTotal } = await total();
  if (pontosTotal === undefined) throw new KovError('Os pontos da empresa estão indisponíveis no momento.');
  return pontosTotal;
}

/** Returns null if the company doesn't take part. */
export const useCompanyPoints = () =>
  useQuery(
    {
      queryKey: [COMPANY_POINTS, KovUser.mci],
      queryFn: async () => ((await verificateParticipant()) ? findPoints() : null),
    },
    queryClient,
  );

export const useBenefits = () =>
  useQuery({ queryKey: [COMPANY_POINTS, 'benefits'], queryFn: () => listarBeneficiosRequest() }, queryClient);

export const findBenefit = (benefits: CompanyBenefit[] | undefined, code: number) =>
  benefits?.find(({ codigoBeneficioPessoaJuridica }) => codigoBeneficioPessoaJuridica === code);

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
