/*
 * Answers the account requests with sample data and adds the accounts screen to the sandbox menu.
 * All answers are built from `accountsOf`, so an account has the same numbers and code in each of
 * them. `linkedOf` keeps those at other banks for the list and the balances.
 */
import { ANY, answer, type MenuEntry, reais } from '@/sandbox';
import { KOVARA, linksOf, sourcesOf, updateOf, type Visit } from '../books/sources/sandbox';
import { fetchLinkedAccounts, fetchOpbBalances, fetchOwnAccounts, OPR_ACTION } from './operations';

export const menu: MenuEntry[] = [
  {
    group: 'Conta e extrato',
    text: 'Suas contas',
    screen: 'BalancesCentral',
    description: 'Aqui e em outros bancos',
    kinds: ['PJ'],
  },
];

const accountsOf = (visit: Visit) =>
  sourcesOf(visit).flatMap(({ account, institution, sequence }) => {
    // The empty array makes `flatMap` leave out a source that has no account.
    if (!account) return [];
    // "45678-9" becomes the number 45678 and the digit "9". Without a hyphen, the digit is
    // undefined.
    const [number, digit] = account.number.split('-');
    // A failing link still sends an amount, but with "E", which `balanceOf` reads as an unknown
    // balance.
    const balance = {
      valorSaldoDisponivel: reais(account.balance),
      timestampAtualizacaoInformacao: updateOf(visit, institution),
      indicadorSaldoAtualizado: linksOf(visit).some((link) => link.institution === institution && link.fails) ? 'E' : 'S',
    };
    // Both answers about linked accounts contain these two fields, by which `readLinkedAccount`
    // joins an account with its balance.
    const shared = {
      numeroMarcaParticipanteOpenFinance: institution.brand,
      codigoContaParticipanteOpenFinance: String(sequence),
    };
    return [{ institution, branch: Number.parseInt(account.branch, 10), number: Number(number), digit, balance, shared }];
  });

/**
 * Compares the objects themselves, so a copy of `KOVARA` would count as another bank.
 */
const linkedOf = (visit: Visit) => accountsOf(visit).filter(({ institution }) => institution !== KOVARA);

export const answers = [
  answer(fetchOwnAccounts, (visit) => ({
    data: accountsOf(visit)
      .filter(({ institution }) => institution === KOVARA)
      .map(({ branch, number, digit, balance }) => ({
        dependenciaOrigem: branch,
        numeroContratoOrigem: number,
        dvNumeroContratoOrigem: digit,
        ...balance,
      })),
  })),
  answer(fetchLinkedAccounts, (visit) => ({
    listaConta: linkedOf(visit).map(({ institution, branch, number, digit, shared }) => ({
      ...shared,
      nomeInstituicao: institution.name,
      numeroSequenciaAutorizacaoCompartilhamentoOpenFinance: 1,
      codigoAgenciaTitular: branch,
      codigoContaTitular: number,
      digitoVerificadorContaTitular: digit,
    })),
  })),
  answer(
    fetchOpbBalances,
    (visit) => {
      const asked = visit.body.listaConta.map(({ codigoContaParticipanteOpenFinance }) => codigoContaParticipanteOpenFinance);
      // Only accounts that were asked for get a balance. `includes` doesn't convert types, and it
      // works because both sides made the code a string.
      const accounts = linkedOf(visit).filter(({ shared }) => asked.includes(shared.codigoContaParticipanteOpenFinance));
      return { listaConta: accounts.map(({ shared, balance }) => ({ ...shared, ...balance })) };
    },
    { fields: { codigoTipoAcionamentoOperacao: OPR_ACTION, quantidadeListaConta: ANY } },
  ),
];
