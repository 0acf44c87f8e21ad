import { KovAccountType } from '@/core/accounts';
import { ANY, answer, type Customer, cents, drawPdf, reais, refuse, wireDay } from '@/sandbox';
import { formatNumberToCurrency } from '../../shared/format';
import {
  changeDebitAccount,
  getCreditLetter,
  listDebitAccounts,
  listQuotas,
  listStatement,
  payAhead,
  reactivateQuota,
} from '../operations';
import { findQuota, monthsLeft, moveOf, owedOf, paymentsOf, planInstalment, quotasOf, shownQuota } from '../sandbox';

const ACCOUNT_KINDS: Record<string, string> = {
  [KovAccountType.PADRAO]: 'Conta corrente',
  [KovAccountType.CONTA_SALARIO]: 'Conta salário',
};
const debitAccountsOf = ({ accounts }: Customer) => accounts.filter(({ type }) => type in ACCOUNT_KINDS);
const quotaKey = { codigoGrupo: ANY, codigoCota: ANY };

export const answers = [
  answer(listQuotas, ({ bank, customer }) => ({
    listaCota: quotasOf(bank, customer).map((quota) => shownQuota(bank, quota)),
  })),
  answer(listStatement, ({ bank, customer, body }) => ({
    listaLancamento: paymentsOf(findQuota(bank, customer, body))
      .map(({ id, date, description, amount }) => ({
        numeroLancamento: id,
        data: wireDay(date),
        texto: description,
        valor: reais(-amount),
      }))
      .reverse(),
  })),
  answer(getCreditLetter, async ({ bank, customer, body }) => {
    const { letter, asset, group, number } = findQuota(bank, customer, body);
    if (!letter)
      throw refuse(422, 'Esta cota ainda não foi contemplada', { providencia: 'A carta sai depois de um sorteio ou lance.' });
    const text = `${customer.name} tem crédito para comprar o bem, pago pelo banco ao vendedor.`;
    const facts = [
      { label: 'Grupo e cota', value: `${group.code}/${number}` },
      { label: 'Carta', value: String(letter) },
    ];
    const amount = formatNumberToCurrency(asset.valorBem);
    const blocks = [{ text }, { facts }];
    return { textoRetornoPDF: await drawPdf({ title: 'Carta de crédito', amount, blocks, issuedAt: bank.clock.now() }) };
  }),
  answer(
    payAhead,
    ({ password: _, bank, customer, body }) => {
      const quota = findQuota(bank, customer, body);
      const amount = Math.min(owedOf(quota), quota.instalment * body.quantidadeParcela);
      if (body.quantidadeParcela > monthsLeft(quota) || amount !== cents(body.valorPagamento))
        throw refuse(422, 'O valor mudou. Confira e assine de novo');
      bank.move({ ...moveOf(quota), amount });
      planInstalment(bank, quota);
      return shownQuota(bank, quota);
    },
    { fields: { ...quotaKey, quantidadeParcela: ANY, valorPagamento: ANY } },
  ),
  answer(
    reactivateQuota,
    ({ password: _, bank, customer, body }) => {
      const quota = findQuota(bank, customer, body);
      if (!quota.isSuspended) throw refuse(422, 'Esta cota já está ativa');
      bank.move({ ...moveOf(quota), amount: Math.min(quota.instalment, owedOf(quota)) });
      quota.isSuspended = false;
      planInstalment(bank, quota);
      return shownQuota(bank, quota);
    },
    { fields: quotaKey },
  ),
  answer(listDebitAccounts, ({ customer }) => ({
    listaConta: debitAccountsOf(customer).map(({ branch, number, type }) => ({
      agencia: branch,
      conta: number,
      textoTipoConta: ACCOUNT_KINDS[type],
    })),
  })),
  answer(
    changeDebitAccount,
    ({ password: _, bank, customer, body }) => {
      const quota = findQuota(bank, customer, body);
      const account = debitAccountsOf(customer).find(({ branch, number }) => branch === body.agencia && number === body.conta);
      if (!account) throw refuse(422, 'Escolha uma conta sua');
      quota.account = account;
      if (quota.next) planInstalment(bank, quota);
      return shownQuota(bank, quota);
    },
    { fields: { ...quotaKey, agencia: ANY, conta: ANY } },
  ),
];
