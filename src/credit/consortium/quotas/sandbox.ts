/*
 * Answers the requests of the quota screens from the sandbox's own bank, and makes the notices for
 * quotas that are paid off. An answer about one quota first looks it up with `findQuota`, which
 * refuses an unknown key, then checks the request, and changes something only after that. The
 * changes go through the bank, on the same quotas that the lists read. Amounts are counted in
 * cents here and turned into reais in what is sent.
 */
import { KovAccountType } from '@/core/accounts';
import { capitalizeWords, inReais } from '@/core/text';
import {
  ANY,
  addresseeOf,
  answer,
  CATEGORIES,
  type Customer,
  cents,
  consortium,
  drawPdf,
  type FeatureSandbox,
  findNamed,
  type Notice,
  paidDues,
  reais,
  refuse,
  wireDay,
  writeMoney,
} from '@/sandbox';
import {
  changeDebitAccount,
  getCreditLetter,
  listDebitAccounts,
  listQuotas,
  listStatement,
  payAhead,
  reactivateQuota,
} from '../operations';
import { assetOf, creditLeft, findQuota, shownQuota } from '../sandbox';

const { aheadOf, instalmentOf, isSuspended, monthsLeft, owedOf, settlementOf } = consortium;

/**
 * Both the list of accounts and the change of account use this filter, so an account that wasn't
 * offered can't be chosen either.
 */
const debitAccountsOf = ({ accounts }: Customer) => accounts.filter(({ type }) => type === KovAccountType.PADRAO);
const quotaKey = { codigoGrupo: ANY, codigoCota: ANY };

/** Customers learn that the last instalment is paid. Whoever had won nothing until then only gets the letter of credit with it. */
export const notices: FeatureSandbox['notices'] = (bank) =>
  Object.values(bank.customers).flatMap((customer) =>
    customer.quotas.flatMap((quota): Notice[] => {
      // The day of the latest payment, which becomes the date of the notice.
      const date = new Date(Math.max(...paidDues(quota.payments).map(({ paidOn }) => Number(paidOn))));
      // Nothing is announced while something is owed, or if the last payment isn't later than the
      // start of the sandbox.
      if (owedOf(quota) > 0 || date <= bank.startedOn) return [];
      const left = creditLeft(quota);
      const about = { ...CATEGORIES.notice, to: addresseeOf(customer, quota.payments), opens: { opr: 'ConsortiumQuotas' } };
      const mensagem = `Consórcio ${capitalizeWords(quota.goods)}. Você pagou tudo.`;
      const letter = left > 0 ? ` Sua carta de crédito pode pagar ${writeMoney(left)}.` : '';
      return [
        { ...about, code: `Q${quota.group}/${quota.number}`, date, titulo: 'Consórcio quitado', mensagem: mensagem + letter },
      ];
    }),
  );

export const answers = [
  answer(listQuotas, ({ bank, customer }) => ({
    listaCota: customer.quotas.map((quota) => shownQuota(bank, quota)),
  })),
  answer(listStatement, ({ customer, body }) => {
    // Entries are numbered before the list is reversed: three paid instalments are sent with the
    // numbers 3, 2 and 1. An entry without `paidOn` falls back to its `date`.
    const { payments } = findQuota(customer, body);
    return {
      listaLancamento: paidDues(payments)
        .map(({ date, paidOn = date, amount }, place) => ({
          numeroLancamento: place + 1,
          data: wireDay(paidOn),
          texto: payments.description,
          valor: reais(amount),
        }))
        .reverse(),
    };
  }),
  answer(getCreditLetter, async ({ bank, asker, customer, body }) => {
    const quota = findQuota(customer, body);
    const { letter, group, number } = quota;
    if (!letter)
      throw refuse(422, 'Esta cota ainda não foi contemplada', { providencia: 'A carta sai depois de um sorteio ou lance.' });
    const text = `${asker.name} tem crédito para comprar o bem, pago pelo banco ao vendedor.`;
    const facts = [
      { label: 'Grupo e cota', value: `${group}/${number}` },
      { label: 'Carta', value: String(letter) },
    ];
    // The full value of the goods, even if the letter has already paid for something. `creditLeft`
    // has the rest.
    const amount = inReais(assetOf(quota).valorBem);
    const blocks = [{ text }, { facts }];
    return { textoRetornoPDF: await drawPdf({ title: 'Carta de crédito', amount, blocks, issuedAt: bank.clock.now() }) };
  }),
  answer(
    payAhead,
    ({ bank, customer, body }) => {
      const quota = findQuota(customer, body);
      // In cents, and capped by the settlement. If an instalment paid ahead costs 1000 and the
      // settlement is 2990, three instalments cost 2990, not 3000.
      const amount = Math.min(settlementOf(quota), aheadOf(quota, instalmentOf(quota)) * body.quantidadeParcela);
      // The customer signed for an amount, so it must match to the cent. The check comes before
      // the payment, so a refusal leaves the quota as it was.
      if (body.quantidadeParcela > monthsLeft(quota) || amount !== cents(body.valorPagamento))
        throw refuse(422, 'O valor mudou. Confira e assine de novo');
      bank.payQuota(quota, amount);
    },
    { fields: { ...quotaKey, quantidadeParcela: ANY, valorPagamento: ANY } },
  ),
  answer(
    reactivateQuota,
    ({ bank, customer, body }) => {
      const quota = findQuota(customer, body);
      if (!isSuspended(quota)) throw refuse(422, 'Esta cota já está ativa');
      bank.resumeDues(quota.payments);
    },
    { fields: quotaKey },
  ),
  answer(listDebitAccounts, ({ customer }) => ({
    listaConta: debitAccountsOf(customer).map(({ branch, number }) => ({
      agencia: branch,
      conta: number,
      textoTipoConta: 'Conta corrente',
    })),
  })),
  answer(
    changeDebitAccount,
    ({ bank, customer, body }) => {
      const quota = findQuota(customer, body);
      const account = findNamed(debitAccountsOf(customer), { branch: body.agencia, number: body.conta });
      if (!account) throw refuse(422, 'Escolha uma conta sua');
      // Only the account is replaced; the payer's other data are kept.
      bank.changePayer(quota.payments, { ...quota.payments.payer, account });
    },
    { fields: { ...quotaKey, agencia: ANY, conta: ANY } },
  ),
];
