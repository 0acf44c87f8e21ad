import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { parameters as bankParameters } from './sandbox';
import '@/bundles/qel-react-native-tervida';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { pressBack } from '@/core/navigation';
import { prepareStage, press, pressEnter, pressLabel, see, seeScreen, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, hurry, lostAfter, standBefore } from '@/journeys/testing';
import { type Account, keepPackage, packagesFor, planFee, startSandbox, switchPackage } from '@/sandbox';
import '@/ui-kit/register';
import { includedIn } from './allowances';
import { currentFacts, scheduledFee, startOf } from './fees';
import { benefitBaskets, findPowers, servicePackages } from './operations';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
const enter = (logIn: () => Promise<unknown>) => enterBundle(BUNDLES.SEGUROS, logIn, 'FeePackageRoot');
const feesIn = ({ entries }: Account) => entries.filter(({ description }) => description.startsWith('Tarifa '));

test('what a package includes: services with 0 are left out, and 9999 or more means no limit', () => {
  const groups = [0, 9998, 9999, 12_000].map((quantidadeLimiteGrupo, index) => ({
    numeroSequencialGrupoTarifa: index,
    nomeGrupoTarifa: `Grupo ${index}`,
    quantidadeLimiteGrupo,
  }));
  expect(includedIn(groups).map(({ value }) => value)).toEqual(['9998', 'Sim', 'Sim']);
  expect(includedIn(groups, true)[0].value).toBe('0');
  const later = {
    codigoPackageAtual: 101,
    codigoPackageAgendado: 102,
    nomePackageAgendado: 'Pacote Completo',
    dataInicioValidadePackageAgendado: '01.12.2025',
    valorMensalidadePackageAgendado: 1250,
  };
  expect(startOf(later)).toBe('01/12');
  expect(scheduledFee(later)).toBe('R$1.250,00/mês');
  expect(scheduledFee({ ...later, codigoPackageAgendado: 0 })).toBe('Gratuito');
  // Also if the bank doesn't offer the current package any more, its name stays on the screen.
  expect(currentFacts(later)).toEqual([{ label: 'Mensalidade', value: '—' }]);
});

test('a new package starts next month, and its fee is debited on its day from the account that has it', async () => {
  await enter(() => sandbox.logIn('marina'));
  const { accounts } = sandbox.bank.customers.marina;
  const [account] = accounts;
  accounts.reverse(); // another account is now the first one
  await press('Trocar de pacote');
  await press('Pacote Completo');
  await press('10');
  await press('Continuar');
  await press('CONFIRMAR COM SENHA');
  await type(/^Senha de 8/, '11223344');
  await pressEnter();
  await see('Pacote contratado');
  sandbox.bank.clock.advance(20);
  expect(accounts.flatMap(feesIn)).toHaveLength(0); // the fee for the old package is due on the 5th
  sandbox.bank.clock.advance(10);
  expect(feesIn(account).map(({ amount }) => Math.abs(amount))).toEqual([3290]);
});

test('if an answer gets lost, the scheduled package shows what became of the order', async () => {
  for (const operation of [servicePackages.joinPackage, servicePackages.cancelScheduled]) gateway.at(operation, lostAfter);
  await enter(() => sandbox.logIn('marina'));
  await press('Trocar de pacote');
  await press('Pacote Completo');
  await press('10');
  await press('Continuar');
  await press('CONFIRMAR COM SENHA');
  await type(/^Senha de 8/, '11223344');
  await pressEnter();
  await see('Pacote contratado');
  await pressLabel('Fechar');
  await press('Pacote Agendado');
  await press('Cancelar agendamento');
  await press('CONFIRMAR');
  await type(/^Senha de 8/, '11223344');
  await press('Cancelar agendamento');
  await see('Agendamento cancelado');
});

test('no package can be joined without its fee', async () => {
  const listaAdesaoPacote = [{ codigoPackage: 103, nomePackage: 'Pacote Secreto' }];
  gateway.at(servicePackages.listOffers, answering(200, { listaAdesaoPacote }));
  await enter(() => sandbox.logIn('marina'));
  await press('Trocar de pacote');
  await press('Pacote Secreto');
  await press('Continuar');
  await press('CONFIRMAR COM SENHA');
  await see(/^O banco não enviou todos os dados desta operação/);
});

test('the future entries announce the fee of the package that will be in force, on the day that was chosen last', async () => {
  const { accounts } = await sandbox.logIn('marina');
  const announced = () =>
    accounts[0].scheduled.flatMap(({ description, date }) => (/^Tarifa/.test(description) ? [[description, date]] : []));
  await servicePackages.joinPackage({ codigoPackage: 102, diaDebito: 10 }, '11223344');
  expect(announced()).toEqual([['Tarifa Pacote Completo', new Date(2026, 5, 10)]]);
  await servicePackages.changeScheduledDay(
    {
      codigoPacoteAgendado: 102,
      diaDebitoPacoteAgendadoAnterior: 10,
      diaDebitoPacoteAgendadoNovo: 1,
      dataAdesaoPacoteAgendado: '15.05.2026',
    },
    '11223344',
  );
  sandbox.bank.clock.advance(20);
  expect(feesIn(accounts[0]).map(({ amount }) => amount)).toEqual([-3290]);
  expect(announced()).toEqual([['Tarifa Pacote Completo', new Date(2026, 6, 1)]]);
});

test('whoever has paid this month does not pay again after moving the day, cancelling the package and keeping it after all', () => {
  const { bank } = sandbox;
  const { marina } = bank.customers;
  const [free] = packagesFor(marina);
  const [account] = marina.accounts;
  const dueDays = () =>
    account.scheduled.flatMap(({ description, date }) =>
      description.startsWith('Tarifa ') ? date.toLocaleDateString('pt-BR') : [],
    );
  account.feePackage.current.debitDay = 20;
  planFee(bank, account);
  expect(dueDays()).toEqual(['20/06/2026']);
  // A second phone still offers what the first one has done.
  for (const _phone of [1, 2]) switchPackage(bank, account, { code: free.code, debitDay: 5 });
  expect(dueDays()).toEqual([]);
  keepPackage(bank, account);
  expect(dueDays()).toEqual(['20/06/2026']);
});

test('cancelling leads to the free package, whatever the day of the debit, and a wrong password cancels nothing', async () => {
  await enter(() => sandbox.logIn('marina'));
  await press('Cancelar pacote');
  await see('O que você terá de graça por mês');
  await press('CONFIRMAR');
  await see('Tem certeza que deseja cancelar o pacote de serviço?');
  await type(/^Senha de 8/, '99999999');
  await press('Cancelar pacote');
  await see(/Senha incorreta/);
  await type(/^Senha de 8/, '11223344');
  await press('Cancelar pacote');
  await see('Pacote cancelado');
  await pressLabel('Fechar');
  await see('Pacote Agendado');
  await see('Gratuito');
});

test.each([
  ['without permission', answering(200, { indicadorPoderes: 'N' }), 'Você não tem poderes para realizar esta transação.'],
  ['with unknown permission', answering(500), 'Erro ao executar esta transação, tente novamente mais tarde.'],
])("a company key %s can't change anything, and is told why", async (_, answer, reason) => {
  gateway.at(findPowers, answer);
  await enter(() => sandbox.logIn('aurora'));
  for (const action of ['Trocar de cesta', 'Mudar o dia do débito', 'Cancelar cesta']) {
    await press(action);
    await see(reason);
    await press('OK');
  }
  expect(gateway.sent(benefitBaskets.joinPackage)).toBe(0);
});

test('a search finds a package only if it includes what the customer uses each month', async () => {
  await enter(() => sandbox.logIn('marina'));
  await press('Trocar de pacote');
  await press('Buscar pelo que você usa');
  await type(/^Cheques/, '21');
  await press('Buscar pacotes');
  await see('Nenhum pacote inclui tudo isso');
  pressBack();
  await type(/^Cheques/, '20');
  await press('Buscar pacotes');
  await press('Pacote Total');
  await see('Em que dia debitar a mensalidade?');
});

test('a company changes the day without a password, pays once a month, and cancels a scheduled package without one', async () => {
  await parameters.persistParameters(bankParameters);
  await enter(() => sandbox.logIn('aurora'));
  await press('Mudar o dia do débito');
  await press('20');
  await press('Continuar');
  await press('CONFIRMAR');
  // This month's fee was due on the 5th, so the first one on the 20th is next month's.
  const nextFee = () =>
    sandbox.bank.customers.aurora.accounts[0].scheduled.find(({ description }) => description.startsWith('Tarifa '));
  await waitFor(() => expect(nextFee()?.date).toEqual(new Date(2026, 5, 20)));
  await seeScreen('FeePackages');
  await see('A mensalidade passa a ser debitada no dia 20.');

  await waitFor(() => expect(screen.queryByText('CONFIRMAR')).toBeNull());
  await press('Cancelar cesta');
  await see('O que você terá de graça por mês');
  await press('CONFIRMAR');
  await press('CONFIRMAR COM SENHA');
  await type(/^Senha de 8/, '11223344');
  await pressEnter();
  await see('Cesta cancelada');
  await pressLabel('Fechar');
  await press('Cesta Agendada');
  await press('Cancelar agendamento');
  await see(/^Sai: /);
  await press('CONFIRMAR');
  await see('Tem certeza que deseja cancelar o agendamento da nova cesta?');
  await press('CONFIRMAR');
  await see('Agendamento cancelado');
});

test('what is missing for lack of a connection comes by itself once it is back', async () => {
  onTestFinished(hurry());
  let mendLine = () => {};
  await enter(async () => {
    await sandbox.logIn('marina');
    mendLine = gateway.cutLine();
  });
  await see('Erro ao executar esta transação, tente novamente mais tarde.');
  mendLine();
  await see('Trocar de pacote');
});

test('a failed request always shows the same message', async () => {
  gateway.at(servicePackages.findPackages, answering(422, { error: 'TFA0042' }));
  await enter(() => sandbox.logIn('marina'));
  await see('Erro ao executar esta transação, tente novamente mais tarde.');
});
