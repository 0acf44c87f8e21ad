import type { Article } from '@/core/publisher';
import { gateway, having, listOrNothing, mayFindNothing } from '@/core/request';
import type { Inclusion } from '../contracting/back-end/operations';
import type { Contract } from '../contracting/draft';
import type { Deadline } from '../shared/figures';

const cdc = gateway('cdc');
const limit = { empty: 'Erro ao verificar limite.' };

interface OfLine {
  codigoLinhaCredito: number;
}

interface LineDetails {
  /** The earliest and latest first due date, "DD.MM.YYYY". */
  dataMinimoVencimento?: string;
  dataMaximoVencimento?: string;
}
export const consultCreditLineDetails = cdc.post<OfLine & { valorSolicitado: number }, LineDetails>(
  'v1/LinhadeCredito/consultarDetalhes',
  {
    empty: 'Erro ao consultar detalhes da linha de crédito.',
  },
);

/** A seller's agreement with the bank. */
export interface Covenant {
  numeroConvenio: number;
  nomeConvenio: string;
}
export const getCovenantDetails = cdc.post<OfLine & { cnpj: string }, Covenant>('v1/convenio/consultarPorCnpj', {
  empty: 'Erro ao consultar o convênio do vendedor.',
});

export const getCompanyInfo = cdc.post<{ cnpj: number }, { saida: { dadosSaida: { cnpjBaseS: { nomEmprS: string } } } }>(
  'v1/cnpj/consultar-atributos',
  { empty: 'Erro ao consultar atributos da empresa.' },
);

interface DeadlinesRequest {
  /** Defaults to renewable energy. */
  codigoLinhaCredito?: number;
  valorSolicitado: number;
  limiteDisponivel: number;
  /** "DD/MM/YYYY" */
  dataPrimeiroVencimento: string;
  numeroConvenio?: number;
  cnpj?: string;
}
export const simulateDeadlines = cdc.post<DeadlinesRequest, { listaPrazo?: Deadline[]; timestampInclusaoRegistro?: string }>(
  'v3/simularprazos/simular-com-taxas',
  limit,
);

/** Fixed fields of all contracts for renewable energy. Among other things, they say that no documents will be sent. */
export const RenewableEnergyConstants = {
  codigoTipoCanal: 20,
  codigoUsuario: 'MOBILE',
  codigoSistema: 'CDC',
  numeroProtocoloVinculador: 0,
  codigoIdentificacaoEntrega: 781,
  codigoTipoDocumento: 2,
  indicadorEnvioDossie: 'N',
};

/** Only for renewable energy. It is being replaced by the operation used for all other lines. */
export const hire = cdc.post<Inclusion, Contract>('v1/energiasRenovaveis/contratar', {
  signed: true,
  ...having('base64Comprovante', 'Erro ao incluir proposta.'),
});

export const getTerm = gateway('sgw').get<void, Article[]>('v1/noticias/505208/5/cdc-energias-renovaveis-termos-condicoes', {
  ...listOrNothing,
  ...mayFindNothing,
});
