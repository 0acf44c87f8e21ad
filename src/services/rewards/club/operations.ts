import { KovError } from '@/core/errors';
import { gateway, listIn, withKinds, withMembers } from '@/core/request';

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

/** The bank may only say which plan the customer has. */
export type CurrentClub = Pick<Membership, 'codigoClubeBeneficio'> & Partial<Membership>;

export interface Advantage {
  textoTituloVantagem: string;
  textoVantagem?: string;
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
  clubeAtual?: CurrentClub;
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

const codes = withKinds<CurrentClub>({ codigoClubeBeneficio: Number, codigoPonto: Number });

export const consultarBeneficiosAtivo = club.post<object, Clubs, Clubs>('rcp/consultar/Op4267117-v1', {
  empty: 'O clube está indisponível no momento.',
  read: (answer) => ({
    ...answer,
    clubeAtual: Object.values(answer as Record<string, CurrentClub>)
      .map(codes)
      .find(({ codigoClubeBeneficio }) => codigoClubeBeneficio),
  }),
});
export const getListAdvantagesBenefitsClub = club.post<PageOfClub, Advantage[], { listaVantagem?: Advantage[] }>(
  'v1/clubes/vantagens',
  { read: (answer) => listIn(answer).map(withMembers({ textoTituloVantagem: /titulo|nome|descricao/i })) },
);
export const getListTypeRewardClubBonus = club.post<PageOfClub, RewardType[], { listaTipoPremio?: RewardType[] }>(
  'v1/clubes/tipos-premio',
  {
    read: listIn,
  },
);
/** Returns the date from which the fee is charged on that day: "DDMMYYYY". */
export const validateDebitDate = club.post<{ diaDebitoClube: number }, string, { dataDebitoClube?: string }>(
  'v1/clubes/validar-dia-debito',
  {
    read({ dataDebitoClube }) {
      if (!dataDebitoClube) throw new KovError('Não foi possível confirmar o dia.');
      return String(dataDebitoClube).padStart(8, '0');
    },
  },
);

export const joinClub = club.post<Partial<Membership>>('v1/clubes/aderir', { signed: true, mayBeEmpty: true });
export const changeClub = club.post<Partial<Membership>>('v1/clubes/alterar', { mayBeEmpty: true });
export const leaveClub = club.post<{ codigoClubeBeneficio: number }, object>('v1/clubes/cancelar', { mayBeEmpty: true });
