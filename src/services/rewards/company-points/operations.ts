import { gateway } from '@/core/request';

const companyPoints = gateway('rcp-ppe');
const UNREADABLE = 'Erro ao carregar operações.';

/** One of the things that a company can get for its points. */
export interface CompanyBenefit {
  codigoBeneficioPessoaJuridica: number;
  quantidadeMinimoPontoResgate: number;
  valorBeneficioPessoaJuridica: number;
  /** What it consists of: the company takes one. */
  beneficios?: { codigoBeneficio: number; nomeBeneficio: string }[];
}

// The partner Dotz answers for itself: a failure there says nothing of the bank's own programme.

export const verificateParticipant = companyPoints.post('v1/ConsultarParticipacaoProgramaRelacionamentoPJ/op1868770');
export const verificateDotzParticipant = companyPoints.post('v1/ConsultarParticipacaoProgramaRelacionamentoPJ/dotz');

export const consultarPontos = companyPoints.post<void, { pontosTotal?: number }>(
  'v1/ConsultarTotalDePontosDosClientesPessoaJuridicaKov/op2987802',
);
export const consultarPontosDotz = companyPoints.post<void, { pontosTotal?: number }>(
  'v1/ConsultarTotalDePontosDosClientesPessoaJuridicaKov/dotz',
);

export const listarBeneficiosRequest = companyPoints.post<void, CompanyBenefit[], { quantidadeLista?: CompanyBenefit[] }>(
  'v1/ListarBeneficiosProgramaRelacionamentoPj/op6873691',
  { read: ({ quantidadeLista = [] }) => quantidadeLista },
);
export const listPontaraBenefits = companyPoints.post<object>('v1/ListarBeneficiosPontaraPj/op7114136', { empty: UNREADABLE });
export const listPartnerBenefits = companyPoints.post<object>('v1/listar/beneficiosParceirosPj');

export const adquirirVoucher = companyPoints.post<object>('v1/ResgatarBeneficiosPj/op6930714', { changes: true });
export const redeemIntoPontara = companyPoints.post<object>('v1/ResgatarPontosPontaraPj/op7100001', { changes: true });
export const redeemIntoDotz = companyPoints.post<object>('v1/resgatarPontos/dotzPj', { changes: true });

/** The persons to whom a company may give points. */
export const listRecipients = companyPoints.post('v1/ListarDestinatariosTransferenciaPontosPf/op3165931');
export const listDotzRecipients = companyPoints.post('v1/ListarDestinatariosTransferenciaPontosPf/dotz');

/** Lets the company into the shop where points are spent. */
export const getTokenMinutrade = companyPoints.post<object>('v1/gerador-token', { empty: UNREADABLE, changes: true });
