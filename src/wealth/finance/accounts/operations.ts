/*
 * Declares the requests for accounts and the shapes of their answers. Own accounts arrive together
 * with their balances. Linked accounts take two steps: their list comes first, and
 * `getOpbBalancesParams` turns it into the body of the request for balances.
 */
import { manager } from '../shared/gateway';

interface Balance {
  valorSaldoDisponivel?: number;
  timestampAtualizacaoInformacao?: string;
  /** "E" if the balance couldn't be updated. It is then hidden. */
  indicadorSaldoAtualizado?: string;
}

export interface OwnAccount extends Balance {
  dependenciaOrigem: number;
  numeroContratoOrigem: number;
  dvNumeroContratoOrigem?: string;
}

export const fetchOwnAccounts = manager.post<void, { data?: OwnAccount[] }>('openbanking/v1/contas/proprias/saldos');

interface Shared {
  numeroMarcaParticipanteOpenFinance: number;
  /**
   * May be a number or a string, so convert it with `String` before comparing it, or a balance
   * won't find its account.
   */
  codigoContaParticipanteOpenFinance: number | string;
}

export interface LinkedAccount extends Shared {
  nomeInstituicao: string;
  numeroSequenciaAutorizacaoCompartilhamentoOpenFinance: number;
  codigoAgenciaTitular?: number | string;
  codigoContaTitular?: number | string;
  digitoVerificadorContaTitular?: string;
}

export const fetchLinkedAccounts = manager.post<void, { listaConta?: LinkedAccount[] }>(
  'openbanking/v1/contas/compartilhadas/listar',
);

export type LinkedBalance = Shared & Balance;

/** Loads the balances from the other banks, which takes longer. */
export const fetchOpbBalances = manager.post<ReturnType<typeof getOpbBalancesParams>, { listaConta?: LinkedBalance[] }>(
  'openbanking/v1/contas/compartilhadas/saldos',
);

export const OPR_ACTION = 52;

/**
 * The count must equal the length of the list, and `useLinkedAccounts` sends nothing while it is
 * 0. The consent's field has a shorter name here than in `LinkedAccount`, so accounts can't simply
 * be spread into the request.
 */
export const getOpbBalancesParams = (accounts: LinkedAccount[]) => ({
  codigoTipoAcionamentoOperacao: OPR_ACTION,
  quantidadeListaConta: accounts.length,
  listaConta: accounts.map((account) => ({
    numeroMarcaParticipanteOpenFinance: account.numeroMarcaParticipanteOpenFinance,
    numeroSequenciaAutorizacaoCompartilhamento: account.numeroSequenciaAutorizacaoCompartilhamentoOpenFinance,
    codigoContaParticipanteOpenFinance: String(account.codigoContaParticipanteOpenFinance),
  })),
});
