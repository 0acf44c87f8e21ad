import { expect, test, vi } from 'vitest';
import { AnalyticsCentral } from '@/core/analytics';
import { press, routes, see } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { conclude, enterCredit, newestLoan, preparePersonalCredit, signContract } from '../testing';
import { consultarComprovantesFgtsTeto } from './operations';

preparePersonalCredit();

const FGTS = 'CentralCreditFGTSAnticipation';

test('three years are paid in advance, the fund repays them, and the credit ceiling gets the rest', async () => {
  const events = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEvent');
  const marina = await enterCredit('marina', FGTS);
  await see('2029');
  await press('Continuar');
  await conclude();
  const first = newestLoan(marina);
  expect(first.instalments.map(({ due }) => due.getFullYear())).toEqual([2027, 2028, 2029]);

  await enterCredit('marina', FGTS);
  expect(await see(first.contract)).toHaveLength(3);
  await press('Antecipar o máximo');
  await see('2036');
  await press('Continuar');
  await press('Autorizo o débito das parcelas na minha conta');
  await press('Autorizar e continuar');
  await see('2030 a 2036');
  await signContract();
  gateway.at(consultarComprovantesFgtsTeto, answering(422));
  await press('Acompanhar proposta');
  await see(/Tente novamente mais tarde/);
  expect(events).toHaveBeenCalledWith('CDC_FGTS', expect.stringMatching(/^Erro ao recuperar comprovante: /), 'ON_ERROR');

  sandbox.bank.clock.advance(150);
  const [paid, withdrawn] = marina.accounts[0].entries
    .filter(({ description }) => /FGTS/.test(description))
    .slice(-2)
    .reverse();
  expect([first.instalments[0].paid, paid.amount + withdrawn.amount]).toEqual([first.instalment, 0]);
});

test("shows why the fund doesn't allow it, and stops customers without an account", async () => {
  await enterCredit('bento', FGTS);
  await see('Escolha o saque aniversário');
  await enterCredit('rafael', FGTS);
  await press('Continuar');
  await see('Fluxo não correntista ainda não foi implementado.');
  expect(routes()).toHaveLength(1);
});
