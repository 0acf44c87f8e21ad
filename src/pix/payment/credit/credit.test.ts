/*
 * Follows a refused Pix payment to the point where a loan is offered, then checks the plans the
 * customer could choose. The tests share one draft of R$ 2.000,00 and one refusal, and the sandbox
 * bank answers the requests, so the plans expected here follow from its rate and limits. A
 * customer has to log in before an offer or a plan is requested, because both depend on who that
 * is. The last test calls the parsers directly.
 */
import { expect, it, vi } from 'vitest';
import { KovError } from '@/core/errors';
import { type Cents, Money } from '@/core/text';
import { joinLines } from '@/credit';
import { bankDay } from '@/journeys/source/bankDay';
import { pretendKit, standBefore, without } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { PersonType } from '../../shared/tables';
import { newPayment, type PixDraft } from '../draft';
import { mayOfferCredit, offerCredit } from './offerCredit';
import { consultInstallment, getCDCIndicator } from './operations';
import { findPlans, instalmentSource, planOf, plansWanted, usualPlans, withFirstPlan } from './plans';

const payee = { name: 'Paulo Menezes', person: PersonType.NATURAL_PERSON, key: 'paulo@exemplo.com.br' };
const payment = (more: Partial<PixDraft> = {}) => newPayment(payee, 'KEY', bankDay(), { amount: Money.cents(2000), ...more });
const refusal = new KovError('SALDO INSUFICIENTE. Deposite antes.');

it('only offers credit if it helps', async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  expect(mayOfferCredit(refusal, payment())).toBe(true);
  // The bank's phrase is matched with its capitals, so the same words in lower case don't lead to
  // an offer.
  expect(mayOfferCredit(new KovError('Saldo insuficiente'), payment())).toBe(false);
  expect(mayOfferCredit(refusal, payment({ date: '31/12/2098' }))).toBe(false);
  // Only a draft paid from the available balance qualifies; one that is already on credit isn't
  // offered a loan again.
  expect(mayOfferCredit(refusal, payment({ source: { kind: 'cdc', name: 'Parcela Pix' } }))).toBe(false);
  // This phone doesn't have the screens for companies' loans.
  await logIn('aurora');
  expect(mayOfferCredit(refusal, payment())).toBe(false);
});

it('explains why the payment failed if there is no offer', async () => {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const way = { navigation: {} as never, goTo: vi.fn() };
  await offerCredit(refusal, payment({ amount: Money.cents(90000) }), way);
  expect(customer.saw.at(-1)).toBe(refusal.message);
  // The first refusal came from an answered request, since R$ 90.000,00 is more than this customer
  // may borrow. Now the request itself fails, and the same message has to arrive as the error text
  // given to `run`.
  bank.misbehave(getCDCIndicator, 'fail');
  // Otherwise the message from the first attempt would satisfy the check below.
  customer.saw.length = 0;
  await offerCredit(refusal, payment(), way);
  await vi.waitFor(() => expect(customer.saw.at(-1)).toBe(refusal.message));
  expect(way.goTo).not.toHaveBeenCalled();
});

it('suggests the first usual plan, and says if there is none', async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  const plan = (amount: Cents) => withFirstPlan(payment({ amount, source: instalmentSource }));
  // The bank lists 2 instalments first but doesn't mark them as common, so 3 are suggested.
  expect((await plan(Money.cents(2000))).instalments).toMatchObject({ count: 3, monthlyRate: '2,45' });
  // R$ 10,00 is 1000 cents, below the sandbox's minimum of 5000, so the list of plans comes back
  // empty.
  await expect(plan(Money.cents(10))).rejects.toThrow('não pode ser parcelado');
  await expect(plan(0)).rejects.toThrow('maior que R$ 0,00');
});

it('lets customers choose among all plans if the bank marks none as usual', async () => {
  const { bank, logIn } = startSandbox();
  // Without this field `planOf` marks no plan as common, so there is nothing to suggest and
  // `usualPlans` falls back to the whole list.
  standBefore(bank).at(consultInstallment, without('indicadorExibirParcela'));
  await logIn('marina');
  const draft = payment({ source: instalmentSource });
  expect((await withFirstPlan(draft)).instalments).toBeUndefined();
  const plans = await findPlans(plansWanted(draft));
  expect(plans.length).toBeGreaterThan(1);
  expect(usualPlans(plans)).toEqual(plans);
});

it("parses the credit system's response", () => {
  const entry = { quantidadeParcela: 2, valorParcelaCalculado: 10.5, percentualJuroMensal: 2.5 };
  expect(planOf({ ...entry, dataPrimeiroParcela: '05.10.2025', indicadorExibirParcela: 'N' }, Money.cents(20), 7)).toEqual({
    financed: 2000,
    count: 2,
    amount: 1050,
    monthlyRate: '2,50',
    firstDay: '05/10/2025',
    creditLine: 7,
    isCommon: false,
  });
  // A credit line in the entry itself wins; the 7 above was only used because that entry had none.
  const ofLine = { ...entry, dataPrimeiroParcela: '05.10.2025', indicadorExibirParcela: 'S' as const, codigoLinhaCredito: 8 };
  expect(planOf(ofLine, Money.cents(20))).toMatchObject({ creditLine: 8, isCommon: true });
  expect(joinLines([{ textoLinhaTextoTermo: 'A' }, {}, { textoLinhaTextoTermo: 'B' }])).toBe('A \n\nB ');
});
