import { type Effect, gateway, having } from '@/core/request';
import type { EntradaValidacaoSenha6 } from '../credential';
import { type CardRecord, cardChange, cardSetting } from '../store/operations';

const mbp = gateway('mbp');

/** What customers need to pay with the card. Its settings are only in the list of all cards. */
export type VirtualCardRecord = Omit<CardRecord, 'codigoModalidadeCartao'>;

/** A list of one, with the accounts that contain the cards. */
type VirtualCardsAnswer = { contaCartao?: { numeroContaCartao: number; cartoesVirtuaisV5?: VirtualCardRecord[] }[] }[];

/** The answer contains card numbers and codes, so only `findRecords` may call this. */
export const requestVirtualCards = mbp.post<
  { numeroContaCartao: number; titularidade?: number; entradaValidacaoSenha6: EntradaValidacaoSenha6 },
  VirtualCardsAnswer
>('v2/conta-cartao/virtual/consultar', {
  empty: 'Erro ao carregar a lista de cartões virtuais.',
});

/** Amounts are written "1.234,56". Zero means no limit. What the bank hasn't told isn't sent back either. */
export interface VirtualCardTerms {
  nomeCartao?: string;
  valorLimiteCartao: string;
  valorMaximoTransacao?: string;
  /** "DD.MM.YYYY" */
  dataVigenciaHabilitacao?: string;
  indicadorUtilizacaoExterior?: string;
  quantidadeLimiteTransacao?: number;
  indicadorPagamentoRecorrente?: string;
  diaBaseRecorrente: number | string;
  indicadorEnvioSms: 'S';
  codigoProduto?: number;
}

export const requestCreateVirtualCard = mbp.post<
  VirtualCardTerms & { numeroContaCartao: number; entradaValidacaoSenha6: EntradaValidacaoSenha6 },
  Effect
>('v2/conta-cartao/virtual/criar', { changes: true, ...having('indicadorEfetivacaoTransacao') });

export const requestUpdateVirtualCard = cardSetting<{ numeroPlastico: string } & VirtualCardTerms>('alterarCartaoVirtual');
export const requestDeleteVirtualCard = cardChange<{ numeroPlastico: string }>('excluirCartaoVirtual');

interface VirtualPurchase {
  identificador: number;
  nomeEstabelecimento: string;
  /** "DD/MM/YYYY" */
  dataTransacao: string;
  valorTransacao: number;
}

export const requestVirtualCardTransactions = mbp.post<{ numeroPlastico: string }, { listaTransacao?: VirtualPurchase[] }>(
  'v2/conta-cartao/virtual/transacoes',
  { empty: 'As compras deste cartão estão indisponíveis no momento.' },
);
