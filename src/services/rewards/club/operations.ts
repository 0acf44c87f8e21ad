import { gateway } from '@/core/request';

const club = gateway('rcp-clube');

export interface Plan {
  codigoClubeBeneficio: number;
  nomeClubeBeneficio: string;
  /** In reais a month. */
  valorMensalidade: number;
}

/** What the customer has agreed with the club. */
export interface Membership {
  codigoClubeBeneficio: number;
  diaDebitoMensalidade: number;
  /** "DD/MM/YYYY" */
  dataInicioCobrancaMensalidade: string;
  /** The kind of bonus. */
  codigoPonto: number;
  numeroDiscagemDiretaDistanciaBonificacao: number;
  numeroTelefoneBonificacao: number;
}

export interface Advantage {
  textoTituloVantagem: string;
  textoVantagem?: string;
  /** "S" for those that the club's first page shows. */
  indicadorExibicaoTelaPrincipal: string;
}

export interface RewardType {
  codigoPonto: number;
  textoDetalhadoTipoPremio: string;
}

interface Clubs {
  listaClube: Plan[];
  /** Absent: the customer is in none. */
  clubeAtual?: Membership;
}
interface PageOfClub {
  codigoClubeBeneficio: number;
  numeroUltimoLinha: number;
  indicadorAbrir: string;
}

export const firstPage = (codigoClubeBeneficio: number): PageOfClub => ({
  codigoClubeBeneficio,
  numeroUltimoLinha: 0,
  indicadorAbrir: 's',
});

export const consultarBeneficiosAtivo = club.post<object, Clubs>('rcp/consultar/Op4267117-v1', {
  empty: 'O clube está indisponível no momento.',
});
export const getListAdvantagesBenefitsClub = club.post<PageOfClub, Advantage[], { listaVantagem?: Advantage[] }>(
  'v1/clubes/vantagens',
  { read: ({ listaVantagem = [] }) => listaVantagem },
);
export const getListTypeRewardClubBonus = club.post<PageOfClub, RewardType[], { listaTipoPremio?: RewardType[] }>(
  'v1/clubes/tipos-premio',
  { read: ({ listaTipoPremio = [] }) => listaTipoPremio },
);
/** From when the fee is charged on that day: "DDMMYYYY". */
export const validateDebitDate = club.post<{ diaDebitoClube: number }, { dataDebitoClube: string }>(
  'v1/clubes/validar-dia-debito',
  {
    empty: 'Não foi possível confirmar o dia.',
  },
);

export const joinClub = club.post<Partial<Membership>, Membership>('v1/clubes/aderir', { signed: true });
export const changeClub = club.post<Partial<Membership>, Membership>('v1/clubes/alterar', { changes: true });
export const leaveClub = club.post<{ codigoClubeBeneficio: number }, object>('v1/clubes/cancelar', { mayBeEmpty: true });
