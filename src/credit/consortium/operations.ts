import { gateway } from '@/core/request';
import type {
  Adhesion,
  AdhesionTerms,
  Assembly,
  Asset,
  BidQuota,
  BidSimulation,
  DebitAccount,
  Plan,
  Quota,
  QuotaKey,
  Segment,
  StatementEntry,
} from './records';

const csr = gateway('csr');
const expected = { empty: 'O serviço de consórcio não respondeu.' };
interface Pdf {
  /** In Base64. */
  textoRetornoPDF: string;
}
const pdf = { ...expected, read: ({ textoRetornoPDF }: Pdf) => textoRetornoPDF };

/** After a lost answer, these tell whether an instalment or a bid has reached the bank. */
export const listQuotas = csr.get<void, { listaCota?: Quota[] }>('v1/cotas');
export const listStatement = csr.get<QuotaKey, { listaLancamento?: StatementEntry[] }>(
  'v1/cotas/{codigoGrupo}/{codigoCota}/extrato',
);
export const getCreditLetter = csr.get<QuotaKey, string, Pdf>('v1/cotas/{codigoGrupo}/{codigoCota}/carta-credito', pdf);
/** For orders. Their answers only confirm them, and the list of quotas shows what has changed. */
const order = { signed: true, mayBeEmpty: true };

/** `valorPagamento` is the amount that the customer has confirmed. The bank refuses any other. */
export const payAhead = csr.post<QuotaKey & { quantidadeParcela: number; valorPagamento: number }>('v1/cotas/antecipar', order);
export const reactivateQuota = csr.post<QuotaKey>('v1/cotas/reativar', order);
export const listDebitAccounts = csr.get<void, { listaConta?: DebitAccount[] }>('v1/contas-debito', expected);
export const changeDebitAccount = csr.post<QuotaKey & Pick<DebitAccount, 'agencia' | 'conta'>>('v1/cotas/conta-debito', order);

export const getBidQuota = csr.get<QuotaKey, BidQuota>('v1/lances/{codigoGrupo}/{codigoCota}', expected);
interface Bid extends QuotaKey {
  valorLanceOfertado: number;
  percentualLanceOfertado: number;
  /** Whether the customer has entered the amount or the percentage. */
  codigoModoSimulacao: string;
}
export const simulateBid = csr.post<Bid, BidSimulation>('v1/lances/simular', expected);
/** Replaces an earlier bid for the same assembly. */
export const offerBid = csr.post<Bid & { numeroAssembleia: number; codigoAbatimento: string }>('v1/lances/ofertar', order);
export const getLastAssembly = csr.get<Pick<QuotaKey, 'codigoGrupo'>, Assembly>('v1/assembleias/{codigoGrupo}/ultima', expected);

export const listSegments = csr.get<void, { listaSegmento?: Segment[] }>('v1/segmentos', expected);
export const listAssets = csr.get<Pick<Segment, 'codigoTipoGrupoConsorcio'>, { listaBem?: Asset[] }>(
  'v1/segmentos/{codigoTipoGrupoConsorcio}/bens',
);
export const listPlans = csr.get<Pick<Asset, 'codigoBem'>, { listaPlano?: Plan[] }>('v1/bens/{codigoBem}/planos');
export const getGroupRules = csr.get<Pick<Plan, 'codigoGrupo'>, string, Pdf>('v1/grupos/{codigoGrupo}/regulamento', pdf);
export const validateAdhesion = csr.post<Adhesion, AdhesionTerms>('v1/adesao/validar', expected);
export const insertAdhesion = csr.post<Adhesion & Pick<AdhesionTerms, 'valorParcelaInicio'>>('v1/adesao/incluir', order);
