import type { Flag, ProposalKey } from '../records';
import { ask, query } from '../requests';

interface VentureKey {
  codigoItemFinanciavel: number;
  codigoSequencialEmpreendimento: number;
}

/** One way to grow or raise something, with what it is expected to yield. */
export interface BankableItem {
  codigoItem: number;
  codigoSequencialEmpreendimento: number;
  textoDescricaoItem: string;
  /** "ha" or "cabeças": what its size is counted in. */
  nomeUnidadeMedida: string;
  quantidadeProdutividadeAgropecuario: number;
  /** "sc/ha" */
  nomeUnidadeProdutividade: string;
}
export const requestListBankableItems = ask<{ indicadorPecuaria: Flag }, { listaItem?: BankableItem[] }>('itens/listar');

/** Above 0: the climate's risks decide when it is planted. */
export const requestConsultBankableVenture = ask<VentureKey, { dados: { indicadorEmpreendimentoZonaAgricola: number } }>(
  'itens/empreendimento',
);

interface NewProposal {
  codigoCliente: string;
  /** Of the customer's first account. */
  codigoAgencia?: number;
  digitoConta?: number | string;
  numeroConta?: number;
  digitoAgencia?: number | string;
  codigoItem: number;
  codigoSequencialEmpreendimento: number;
  quantidadeAreaUnidade: number;
  quantidadeProdutividadeAgropecuario: number;
}
export const requestSaveProposal = query<NewProposal, ProposalKey>('propostas/incluir', { changes: true });
