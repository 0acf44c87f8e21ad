import { having } from '@/core/request';
import type { Flag, ProposalKey } from '../records';
import { agro, FAILURE } from '../requests';

interface VentureKey {
  codigoItemFinanciavel: number;
  codigoSequencialEmpreendimento: number;
}

/** A way to grow or raise something, with its expected yield. */
export interface BankableItem {
  codigoItem: number;
  codigoSequencialEmpreendimento: number;
  textoDescricaoItem: string;
  /** The unit of its size: "ha" or "cabeças". */
  nomeUnidadeMedida: string;
  quantidadeProdutividadeAgropecuario: number;
  /** "sc/ha" */
  nomeUnidadeProdutividade: string;
}
export const requestListBankableItems = agro.post<{ indicadorPecuaria: Flag }, { listaItem?: BankableItem[] }>('v1/itens/listar');

/** Values above 0 mean that the planting date depends on the climate risk. */
interface Venture {
  dados: { indicadorEmpreendimentoZonaAgricola: number };
}
export const requestConsultBankableVenture = agro.post<VentureKey, Venture>('v1/itens/empreendimento');

interface NewProposal {
  codigoCliente: string;
  /** The account in use. */
  codigoAgencia?: number;
  digitoConta?: number | string;
  numeroConta?: number;
  digitoAgencia?: number | string;
  codigoItem: number;
  codigoSequencialEmpreendimento: number;
  quantidadeAreaUnidade: number;
  quantidadeProdutividadeAgropecuario?: number;
}
/** An answer without the proposal's number counts as a lost one. Then it's in the list of proposals. */
export const requestSaveProposal = agro.post<NewProposal, ProposalKey>('v1/propostas/incluir', {
  changes: true,
  ...having('numeroProposta', FAILURE),
});
