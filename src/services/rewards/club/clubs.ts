import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { inReais } from '@/journeys/amounts/writeReais';
import {
  consultarBeneficiosAtivo,
  firstPage,
  getListAdvantagesBenefitsClub,
  getListTypeRewardClubBonus,
  type Plan,
} from './operations';

export const CLUB = 'benefits club';

export const useClubs = () =>
  useQuery({ queryKey: [CLUB, KovUser.mci], queryFn: () => consultarBeneficiosAtivo({}) }, queryClient);

/** The advantages for the club's first page. */
export const useAdvantages = (code: number | undefined) =>
  useQuery(
    {
      queryKey: [CLUB, 'advantages', code],
      queryFn: async () =>
        (await getListAdvantagesBenefitsClub(firstPage(Number(code)))).filter(
          ({ indicadorExibicaoTelaPrincipal }) => indicadorExibicaoTelaPrincipal === 'S',
        ),
      enabled: code !== undefined,
    },
    queryClient,
  );

export const useRewards = (code: number | undefined) =>
  useQuery(
    {
      queryKey: [CLUB, 'rewards', code],
      queryFn: () => getListTypeRewardClubBonus(firstPage(Number(code))),
      enabled: code !== undefined,
    },
    queryClient,
  );

export const describeFee = ({ valorMensalidade }: Plan) => `${inReais(valorMensalidade)} por mês`;
export const dayOf = (day: number) => `Todo dia ${day}`;
