import { gateway } from '@/core/request';

const club = gateway('rcp-clube');

export interface Plan {
  codigoClubeBeneficio: number;
  nomeClubeBeneficio: string;
  /** In reais per month. */
  valorMensalidade: number;
}

/** The customer's settings in the club. */
export interface Membership {
  codigoClubeBeneficio: number;
  diaDebitoMensalidade: number;
  /** "DD/MM/YYYY" */
  dataInicioCobrancaMensalidade: string;
  /** The code of the bonus. */
  codigoPonto: number;
  numeroDiscagemDiretaDistanciaBonificacao: number;
  numeroTelefoneBonificacao: number;
}

export interface Advantage {
  textoTituloVantagem: string;
  textoVantagem: string;
  /** "S" if it is shown on the club's first page. */
  indicadorExibicaoTelaPrincipal: string;
}

export interface RewardType {
  codigoPonto: number;
  textoDetalhadoTipoPremio: string;
}

interface Clubs {
  listaClube?: Plan[];
  /** Undefined if the customer isn't a member. */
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

export const consultarBeneficiosAtivo = club.post<void, Clubs>('rcp/consultar/Op4267117-v1', {
  empty: 'O clube está indisponível no momento.',
});
export const getListAdvantagesBenefitsClub = club.post<PageOfClub, Advantage[], { listaVantagem?: Advantage[] }>(
  'v1/clubes/vantagens',
  { read: ({ listaVantagem = [] }) => listaVantagem },
);
export const getListTypeRewardClubBonus = club.post<PageOfClub, RewardType[], { listaTipoPremio?: RewardType[] }>(
  'v1/clubes/tipos-premio',
  {
    read: ({ listaTipoPremio = [] }) => listaTipoPremio,
  },
);
/** Returns the date from which the fee is charged on that day: "DDMMYYYY". */
export const validateDebitDate = club.post<{ diaDebitoClube: number }, string, { dataDebitoClube: string }>(
  'v1/clubes/validar-dia-debito',
  {
    read: ({ dataDebitoClube }) => dataDebitoClube,
  },
);

export const joinClub = club.post<Partial<Membership>>('v1/clubes/aderir', { signed: true, mayBeEmpty: true });
export const changeClub = club.post<Partial<Membership>>('v1/clubes/alterar', { mayBeEmpty: true });
export const leaveClub = club.post<{ codigoClubeBeneficio: number }, object>('v1/clubes/cancelar', { mayBeEmpty: true });
