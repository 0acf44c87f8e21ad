import { type Bank, type Participant, participants, participantsOfEntries } from '../banks/institutions';
import { datesOf, type Period } from '../period/period';
import { type Dates, manager, type YesNo } from '../shared/gateway';
import type { FinanceEntry } from './entry';

const everything = {
  indicadorDataContabil: 'N' as YesNo,
  /** Only what moved an account's money and counts: no card purchases, nothing hidden. */
  indicadorVisualizacaoCaixa: 'N' as YesNo,
  /** Only what counts as spent: no card invoices, nothing hidden. */
  indicadorVisualizacaoConsumo: 'N' as YesNo,
  indicadorVisualizacaoOrcamento: 'N' as YesNo,
  codigoCategoria: 0,
  codigoGrupo: 0,
  indicadorImpostoRenda: 'N' as YesNo,
  codigoImpostoRenda: '0',
  codigoNaturezaContabil: '',
  textoFiltro: '',
};

/** Only the entries of one account. */
interface OneAccount {
  codigoAgenciaOrigem: number;
  numeroContaOrigem: number;
  /** The holder's number here, the account's own code at another bank. */
  codigoTitularidade: string;
  /** Of the consent by which another bank shares it. */
  numeroSequenciaAutorizacaoCompartilhamento: number;
}

interface Scheduled {
  /** "S": only what is scheduled, the next first. "T": that too. */
  indicadorLancamentoFuturo: 'S' | 'T';
}

export type EntryFilter = Partial<typeof everything & OneAccount & Scheduled>;

export type EntriesQuery = Dates &
  typeof everything &
  Partial<OneAccount & Scheduled> & {
    listaInstituicaoParticipante: Participant[];
    quantidadeRegistro: number;
    /** 0 for the first page. */
    codigoContinuidadeTabelaInstituicaoParticipante: number;
  };

interface EntriesPage {
  /** The newest first. */
  listaLancamento?: FinanceEntry[];
  /** Where the next page begins; 0 after the last one. */
  codigoContinuidadeTabelaInstituicaoParticipante?: number;
  /** Of all pages. The sum has its sign. */
  quantidadeTotalLancamento?: number;
  valorTotalLancamento?: number;
}

export const fetchEvents = manager.post<EntriesQuery, EntriesPage>('openbanking/v1/lancamentos');

/** The question for the first page. */
export const entriesQuery = (period: Period, banks: Bank[], pageSize: number, filter?: EntryFilter): EntriesQuery => ({
  ...everything,
  ...filter,
  ...datesOf(period),
  // One account may be at a bank that the customer's choice leaves out.
  listaInstituicaoParticipante: filter?.numeroContaOrigem ? participants(banks) : participantsOfEntries(banks),
  quantidadeRegistro: pageSize,
  codigoContinuidadeTabelaInstituicaoParticipante: 0,
});
