import { gateway } from '@/core/request';
import { isNo } from '@/core/text';

const companyPoints = gateway('rcp-ppe');
const UNREADABLE = 'Erro ao carregar operações.';

/** Something that a company can get for its points. */
export interface CompanyBenefit {
  codigoBeneficioPessoaJuridica: number;
  quantidadeMinimoPontoResgate: number;
  /** In reais. */
  valorBeneficioPessoaJuridica: number;
  /** The items of this benefit. The company chooses one. */
  beneficios?: BenefitItem[];
}
export interface BenefitItem {
  codigoBeneficio: number;
  nomeBeneficio: string;
}

/** Points of a partner's programme that a company can get for its own. */
export interface PointsOffer {
  codigoBeneficio: number;
  nomeBeneficio: string;
  /** What it costs. */
  quantidadePonto: number;
}

/** A person to whom the company can transfer points. */
export interface Recipient {
  codigoCliente: string;
  nomeCliente: string;
}

export interface Redemption {
  codigoBeneficio: number;
  quantidadePonto: number;
  codigoClienteDestinatario: string;
}

export interface Voucher {
  codigoBeneficioPessoaJuridica: number;
  codigoBeneficio?: number;
}

// The partner Dotz has its own requests, so that an error there doesn't affect the bank's own programme.

type Participation = { indicadorParticipante: string };
type Total = { pontosTotal: number };
/** Only a clear no counts. Otherwise the points and benefits show what the company can do. */
const readsParticipation = { read: ({ indicadorParticipante }: Participation) => !isNo(indicadorParticipante) };

export const verificateParticipant = companyPoints.post<void, boolean, Participation>(
  'v1/ConsultarParticipacaoProgramaRelacionamentoPJ/op1868770',
  readsParticipation,
);
export const verificateDotzParticipant = companyPoints.post<void, boolean, Participation>(
  'v1/ConsultarParticipacaoProgramaRelacionamentoPJ/dotz',
  readsParticipation,
);

const readsTotal = { read: ({ pontosTotal }: Total) => pontosTotal };
export const consultarPontos = companyPoints.post<void, number, Total>(
  'v1/ConsultarTotalDePontosDosClientesPessoaJuridicaKov/op2987802',
  readsTotal,
);
export const consultarPontosDotz = companyPoints.post<void, number, Total>(
  'v1/ConsultarTotalDePontosDosClientesPessoaJuridicaKov/dotz',
  readsTotal,
);

export const listarBeneficiosRequest = companyPoints.post<void, CompanyBenefit[], { quantidadeLista?: CompanyBenefit[] }>(
  'v1/ListarBeneficiosProgramaRelacionamentoPj/op6873691',
  { read: ({ quantidadeLista = [] }) => quantidadeLista },
);
export const adquirirVoucher = companyPoints.post<Voucher, { codigoVoucher?: string }>('v1/ResgatarBeneficiosPj/op6930714', {
  mayBeEmpty: true,
});

type Offers = { listaBeneficio?: PointsOffer[] };
const readsOffers = { read: ({ listaBeneficio = [] }: Offers) => listaBeneficio };
export const listPontaraBenefits = companyPoints.post<void, PointsOffer[], Offers>('v1/ListarBeneficiosPontaraPj/op7114136', {
  ...readsOffers,
  empty: UNREADABLE,
});
export const listPartnerBenefits = companyPoints.post<void, PointsOffer[], Offers>(
  'v1/listar/beneficiosParceirosPj',
  readsOffers,
);

type Recipients = { listaDestinatario?: Recipient[] };
const readsRecipients = { read: ({ listaDestinatario = [] }: Recipients) => listaDestinatario };
export const listRecipients = companyPoints.post<void, Recipient[], Recipients>(
  'v1/ListarDestinatariosTransferenciaPontosPf/op3165931',
  readsRecipients,
);
export const listDotzRecipients = companyPoints.post<void, Recipient[], Recipients>(
  'v1/ListarDestinatariosTransferenciaPontosPf/dotz',
  readsRecipients,
);

export const redeemIntoPontara = companyPoints.post<Redemption>('v1/ResgatarPontosPontaraPj/op7100001', { mayBeEmpty: true });
export const redeemIntoDotz = companyPoints.post<Redemption>('v1/resgatarPontos/dotzPj', { mayBeEmpty: true });

/** Returns the address of the shop where the company can spend its points. */
export const getTokenMinutrade = companyPoints.post<{ codigoCliente: string }, { textoLinkLoja: string }>('v1/gerador-token', {
  empty: UNREADABLE,
  changes: true,
});
