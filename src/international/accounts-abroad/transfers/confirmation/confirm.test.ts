import { beforeEach, expect, test, vi } from 'vitest';
import { DateUtil } from '@/core/date';
import { answering, hurry, lostAfter, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { SMS_KEY } from '../../phones/sandbox';
import { INTERNAL, TO_BRAZIL } from '../kinds';
import { confirmaTransferencia, validaTransferencia } from '../operations';
import { BENEFICIARIES } from '../register/known';
import { confirmTransfer } from './confirmTransfer';

beforeEach(hurry);

async function start(kind = TO_BRAZIL) {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('helena');
  const [account, other] = bank.customers.helena.accounts;
  const ready = await validaTransferencia({
    siglaAgencia: 'MII',
    numeroConta: account.number,
    codigoTipoTransferencia: kind.code,
    tipoTransferencia: kind.type,
    moedaTransferencia: kind === TO_BRAZIL ? 'BRL' : 'USD',
    beneficiario: kind === TO_BRAZIL ? BENEFICIARIES[0] : BENEFICIARIES[3],
    dataValor: DateUtil.format(bank.clock.now(), 'YYYY-MM-DD'),
    valorTransferencia: 1000,
    indicadorOrigemMoedaDebito: 'C',
  });
  const before = account.balance;
  const navigation = { navigate: vi.fn(), popToTop: vi.fn() } as any;
  const confirm = (key = SMS_KEY) => confirmTransfer(ready, key, navigation);
  return { ...standBefore(bank), bank, customer, ready, confirm, navigation, other, debited: () => before - account.balance };
}

test('the account pays what the confirmation said, and the beneficiary gets the amount in reais', async () => {
  const { bank, ready, confirm, debited } = await start();
  const [marina] = bank.customers.marina.accounts;
  const before = marina.balance;
  expect(ready).toMatchObject({ valorDebito: 188.23, valorTarifa: 35, valorTotalTransferencia: 223.23 });
  expect((await confirm()).kind).toBe('done');
  expect([debited(), marina.balance - before]).toEqual([22_323, 100_000]);
});

test('a transfer inside the bank reaches the other unit without a fee', async () => {
  const { confirm, debited, other } = await start(INTERNAL);
  const before = other.balance;
  await confirm();
  expect([debited(), other.balance - before]).toEqual([100_000, 100_000]);
});

test('a wrong key moves nothing, and the right one may follow', async () => {
  const { confirm, debited } = await start();
  expect(await confirm('999999')).toMatchObject({ kind: 'refused', error: { message: 'Código incorreto' } });
  expect(debited()).toBe(0);
  expect((await confirm()).kind).toBe('done');
});

test('a lost answer is looked up, and never paid for twice', async () => {
  const { at, sent, confirm, debited } = await start();
  at(confirmaTransferencia, lostAfter);
  expect((await confirm()).kind).toBe('done');
  expect([sent(confirmaTransferencia), debited()]).toEqual([1, 22_323]);
});

test('a confirmation of which nobody knows leads to the transfers, and is not sent again', async () => {
  const { at, sent, confirm, debited, navigation, customer } = await start();
  at(confirmaTransferencia, answering(504));
  expect((await confirm()).kind).toBe('unknown');
  expect(navigation.navigate).toHaveBeenCalledWith('TransferenciasTimeLine');
  expect(customer.saw.at(-1)).toMatch(/^Ainda não sabemos/);
  at(confirmaTransferencia);
  expect((await confirm()).kind).toBe('unknown');
  expect([sent(confirmaTransferencia), debited()]).toEqual([1, 0]);
});
