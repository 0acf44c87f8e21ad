import type {
  BankableItem,
  Flag,
  ListedProposal,
  PlantingCalendar,
  PlantingDates,
  Proposal,
  ProposalKey,
  ProposalVersion,
  SoilAndSeed,
  Tracking,
} from './records';
import { ask, change, query } from './requests';

export const requestClientIsHabilited = query<{ codigoCliente: string }, { indicadorHabilitacaoAcolhimentoProposta?: Flag }>(
  'clientes/habilitacao',
);
/** `codigoAtividade` 0 stands for crops and livestock. */
export const requestLoansList = query<
  { codigoCliente: string; codigoAtividade: number },
  { listaOcorrenciaOperacao?: ListedProposal[] }
>('operacoes/listar');
export const requestTracking = query<{ numeroUnicoOperacao: number }, Tracking>('operacoes/acompanhar');

export const requestConsultProposal = ask<ProposalVersion, Proposal>('propostas/consultar');
export const requestRemoveProposal = change<ProposalKey>('propostas/excluir');
/** All steps are done: from now on the bank asks for documents. */
export const requestConcludeProposal = change<ProposalKey>('propostas/concluir');

export const requestListBankableItems = ask<{ indicadorPecuaria: Flag }, { listaItem?: BankableItem[] }>('itens/listar');
export const requestConsultBankableVenture = ask<
  { codigoItemFinanciavel: number; codigoSequencialEmpreendimento: number },
  { dados: { indicadorEmpreendimentoZonaAgricola: number } }
>('itens/empreendimento');
/** The branch and the account are those of the customer's first account. */
export const requestSaveProposal = query<
  {
    codigoCliente: string;
    codigoAgencia?: string;
    digitoConta?: string;
    numeroConta?: string;
    digitoAgencia?: string;
    codigoItem: number;
    codigoSequencialEmpreendimento: number;
    quantidadeAreaUnidade: number;
    quantidadeProdutividadeAgropecuario: number;
  },
  ProposalKey
>('propostas/incluir');

export const requestConsultSoilAndSeed = ask<ProposalVersion & { numeroSequencialItemProposto: number }, SoilAndSeed>(
  'propostas/solo-semente/consultar',
);
export const requestPlantingCalendar = query<ProposalKey, PlantingCalendar>('calendario/consultar');
export const requestEditPlantingCalendar = change<ProposalKey & PlantingDates>('calendario/alterar');

/** "N": no personal guarantee is needed. */
export const requestCheckGuarantorNeeded = query<ProposalKey, { indicadorNecessidadeGarantiaPessoal?: Flag }>(
  'garantias/necessidade',
);
