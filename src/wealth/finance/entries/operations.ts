import { type Bank, type Participant, participants, participantsOfEntries } from '../banks/institutions';
import { datesOf, type Period } from '../period/period';
import { type Dates, manager, type YesNo } from '../shared/gateway';
import type { FinanceEntry } from './entry';

const everything = {
  indicadorDataContabil: 'N' as YesNo,
  /** Only real payments to and from accounts, without card purchases and hidden entries. */
  indicadorVisualizacaoCaixa: 'N' as YesNo,
  /** Only spending, without card invoices and hidden entries. */
  indicadorVisualizacaoConsumo: 'N' as YesNo,
  indicadorVisualizacaoOrcamento: 'N' as YesNo,
  codigoCategoria: 0,
  codigoGrupo: 0,
  indicadorImpostoRenda: 'N' as YesNo,
  codigoImpostoRenda: '0',
  codigoNaturezaContabil: '',
  textoFiltro: '',
};

/** Limits the request to a single account. */
interface OneAccount {
  codigoAgenciaOrigem: number;
  numeroContaOrigem: number;
  /** The holder's number at this bank, or the account's own code at another bank. */
  codigoTitularidade: string;
  /** The number of the consent with which another bank shares the account. */
  numeroSequenciaAutorizacaoCompartilhamento: number;
}

interface Scheduled {
  /** "S" for only scheduled entries, next one first. "T" to include them. */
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
  /** Newest first. */
  listaLancamento?: FinanceEntry[];
  /** Where the next page begins, or 0 after the last one. */
  codigoContinuidadeTabelaInstituicaoParticipante: number;
  /** The totals of all pages. The sum has a sign. */
  quantidadeTotalLancamento: number;
  valorTotalLancamento: number;
}

export const fetchEvents = manager.post<EntriesQuery, EntriesPage>('openbanking/v1/lancamentos');

/** The request for the first page. */
export const entriesQuery = (period: Period, banks: Bank[], pageSize: number, filter?: EntryFilter): EntriesQuery => ({
  ...everything,
  ...filter,
  ...datesOf(period),
  // If only one account is shown, it may belong to a bank that the customer has hidden elsewhere.
  listaInstituicaoParticipante: filter?.numeroContaOrigem ? participants(banks) : participantsOfEntries(banks),
  quantidadeRegistro: pageSize,
  codigoContinuidadeTabelaInstituicaoParticipante: 0,
});
