import { cleanup, configure, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { type ComponentType, useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { Money } from '@/core/text';
import { OverlayHost } from '@/design-system/overlay';
import { ACCOUNT_KINDS } from '@/journeys/bank-account/kinds';
import { listBanks } from '@/journeys/bank-account/operations';
import { press } from '@/journeys/flow/testing';
import { bankDay } from '@/journeys/source';
import { answering, hurry, pretendKit, standBefore } from '@/journeys/testing';
import { dayText, openAccount, startSandbox } from '@/sandbox';
import { requestCancelScheduling } from '../statement/detail/operations';
import { lastTransferSelected } from './centre/saved';
import TransferCentralScreen from './centre/TransferCentralScreen';
import { validateDestinationAccount, wireDestination } from './destination/beneficiary';
import { getProcessTransferParameters } from './entries/getProcessTransferParameters';
import VoiceTransferScreen from './entries/VoiceTransferScreen';
import { portraitOf } from './facts';
import { draftOfParameters, transferFlow } from './flow';
import {
  fetchAccountsByName,
  findBeneficiary,
  findProfile,
  loadVariations,
  makeTransfer,
  requestLastTransfers,
} from './operations';
import TransferConfirmation from './TransferConfirmation';
import TransferResult from './TransferResult';
import RepeatTransferOptions from './value/RepeatTransferOptions';
import TransferSettingValue from './value/TransferSettingValue';

beforeEach(() => {
  const relax = hurry();
  vi.setSystemTime(new Date(2027, 0, 6, 12));
  return relax;
});
// The clock runs faster here, so this is only a few real seconds.
configure({ asyncUtilTimeout: 1_000_000 });

const screens: Record<string, ComponentType<any>> = {
  TransferCentralScreen,
  VoiceTransferScreen,
  TransferSettingValue,
  RepeatTransferOptions,
  TransferConfirmation,
  TransferResult,
};

interface Route {
  name: string;
  params?: object;
}

/** Shows the screen that was opened last. */
function Stack({ first }: { first: Route }) {
  const [route, setRoute] = useState(first);
  const [navigation] = useState(() => {
    const show = (to: Route | string, params = {}) => setRoute(typeof to === 'string' ? { name: to, params } : to);
    const dispatch = ({ payload }: any) => payload.routes && show(payload.routes.at(-1));
    return { navigate: show, replace: show, push: show, dispatch, addListener: () => () => {}, getState: () => ({ routes: [] }) };
  });
  const Screen = screens[route.name];
  return <Screen key={route.name} navigation={navigation} route={route} />;
}

async function logIn(who: 'marina' | 'bento' = 'marina') {
  const customer = pretendKit();
  const { bank, phone, logIn } = startSandbox();
  const { accounts } = await logIn(who);
  return { customer, bank, phone, gateway: standBefore(bank), account: accounts[0], savings: accounts[1] };
}

const show = (name: string, params = {}) =>
  render(
    <>
      <Stack first={{ name, params }} />
      <OverlayHost />
    </>,
  );

const type = async (label: string | RegExp, value: string) =>
  fireEvent.change(await screen.findByLabelText(label), { target: { value } });

async function pickSaved(tab: string, name: string) {
  show('TransferCentralScreen');
  fireEvent.click(screen.getByRole('tab', { name: tab }));
  await press(name);
}
async function giveAmount(cents: string) {
  await type('Valor', cents);
  await press('Continuar');
}
async function signIt() {
  await type('Senha de 8 dígitos', '11223344');
  await press(/^(Transferir|Agendar) R\$/);
}

it('appears in both statements, once, even if the response is lost', async () => {
  const { bank, gateway, account } = await logIn();
  const [lia] = bank.customers.lia.accounts;
  const before = [account.balance, lia.balance];
  gateway.at(makeTransfer, (pass) => pass().then(() => answering(504)(pass)));
  await pickSaved('Favoritos', 'Mesada da Lia');
  await giveAmount('5000');
  await screen.findByText('para Lia Duarte Alves');
  await signIt();
  await screen.findByText('Transferência enviada');
  expect([account.balance, lia.balance]).toEqual([before[0] - 5000, before[1] + 5000]);
  expect(lia.entries.at(-1)).toMatchObject({ description: 'Transferência recebida', counterpart: 'Marina Duarte Alves' });
  expect(gateway.sent(makeTransfer)).toBe(1);
});

it('says before the signature what is redeemed if the account has too little', async () => {
  const { account } = await logIn();
  await pickSaved('Favoritos', 'Mesada da Lia');
  await giveAmount(String(account.balance + 5000));
  await screen.findByText(/^Falta saldo na conta\. O banco resgata R\$\s50,00/);
  await signIt();
  await screen.findByText('Transferência enviada');
  expect(account.entries.at(-2)).toMatchObject({ description: 'Resgate automático', amount: 5000 });
});

it('is confirmed and made as the bank has checked it, even if its draft has changed since', async () => {
  const { account } = await logIn();
  await pickSaved('Favoritos', 'Mesada da Lia');
  await giveAmount('5000');
  const [[id, draft]] = Object.entries(transferFlow.drafts.getState());
  transferFlow.drafts.setState({ [id]: draft && { ...draft, amount: Money.cents(60) } });
  await screen.findByText('para Lia Duarte Alves');
  await signIt();
  await screen.findByText('Transferência enviada');
  expect([screen.queryAllByText(/60,00/), account.entries.at(-1)?.amount]).toEqual([[], -5000]);
});

it("isn't signed for a day that is over: the customer goes back, and it's for the new day", async () => {
  const { customer, account } = await logIn();
  await pickSaved('Favoritos', 'Mesada da Lia');
  await giveAmount('5000');
  await screen.findByText('para Lia Duarte Alves');
  vi.setSystemTime(new Date(2027, 0, 7, 0, 5));
  await signIt();
  await waitFor(() => expect(customer.saw.at(-1)).toMatch(/Volte e continue de novo/));
  cleanup();
  show('TransferSettingValue', { flow: Object.keys(transferFlow.drafts.getState()).at(-1) });
  await press('Continuar');
  await signIt();
  await screen.findByText('Transferência enviada');
  expect(account.entries.at(-1)).toMatchObject({ amount: -5000 });
});

it("doesn't show a response without a receipt as completed or refused", async () => {
  const { customer, gateway } = await logIn();
  const [onDone, onError] = [vi.fn(), vi.fn()];
  gateway.at(makeTransfer, answering(200, { centralTransferencias: { aviso: 'ok' } }));
  const request = { bancoDestino: '999', agenciaDestino: '1234-5', contaDestino: '90817-3' };
  show('TransferSettingValue', await getProcessTransferParameters(request, 10, 'pedido 7', 'Pedido', onDone, onError));
  await press('Continuar');
  await signIt();
  await waitFor(() => expect(customer.saw.at(-1)).toMatch(/^Ainda não sabemos/));
  expect([onDone.mock.calls, onError.mock.calls]).toEqual([[], []]);
});

it('tells the calling feature how its transfer ended', async () => {
  const { gateway } = await logIn();
  const [onDone, onError] = [vi.fn(), vi.fn()];
  const request = { bancoDestino: '341', agenciaDestino: '0642', contaDestino: '18820-7', cpfCnpj: '30448291789' };
  show('TransferSettingValue', await getProcessTransferParameters(request, '1.200,00', 'pedido 7', 'Pedido', onDone, onError));
  expect(gateway.sent(findProfile)).toBe(0);
  expect(screen.queryByText('Repetir transferência')).toBeNull();
  expect(screen.queryByRole('button', { name: /^Quando/ })).toBeNull();
  await press('Continuar');
  gateway.at(makeTransfer, answering(422, { error: 'Fora do horário' }));
  await signIt();
  await waitFor(() => expect(onError).toHaveBeenCalledOnce());
  gateway.at(makeTransfer);
  await signIt();
  await screen.findByText('Transferência enviada');
  expect(onDone).toHaveBeenCalledOnce();
  expect(screen.queryByText('Nova transferência')).toBeNull();
});

it('completes a saved transfer to another bank in the form, where a DOC has its own kinds, purpose and limit', async () => {
  const { customer, account } = await logIn();
  await pickSaved('Recentes', 'Paulo Menezes');
  await screen.findByText('Crédito em conta');
  await press('Pagamento');
  await press('DOC');
  await screen.findByText('Crédito em conta corrente');
  expect(screen.queryByText('Pagamento')).toBeNull();
  await press('Poupança');
  await screen.findByText('Crédito na conta do favorecido');
  await press('Continuar');
  await giveAmount('500000');
  await waitFor(() => expect(customer.saw.at(-1)).toMatch(/4\.999,99/));
  await giveAmount('9900');
  await signIt();
  await screen.findByText('Transferência enviada');
  expect(account.entries.at(-1)).toMatchObject({ description: 'DOC enviado', amount: -9900, counterpart: 'Paulo Menezes' });
  // The savings don't replace the current account with the same number.
  const paulos = (await requestLastTransfers())
    .filter(({ contaDestino }) => contaDestino === '77120-4')
    .map(lastTransferSelected);
  expect(paulos.map(({ formParameters }) => portraitOf(formParameters, {}).caption)).toEqual([
    'Banco Aurora · DOC · Poupança',
    'Banco Aurora · TED',
  ]);
});

it('asks for the bank of a recent transfer that comes without it, and keeps the account', async () => {
  const { gateway } = await logIn();
  const recent = { nomeFavorecido: 'LIA DUARTE ALVES', agenciaDestino: '1234-5', contaDestino: '90817-3' };
  gateway.at(requestLastTransfers, answering(200, { centralTransferencias: { transferencias: [recent] } }));
  await pickSaved('Recentes', 'Lia Duarte Alves');
  await press('Selecione');
  await press('KOVARA S.A.');
  await press('Continuar');
  await giveAmount('5000');
  await screen.findByText('para Lia Duarte Alves');
});

it('offers TED and DOC for a bank that is only listed by its three digits', async () => {
  const { gateway } = await logIn();
  const bancos = [{ titulo: 'Todos', opcoes: [{ valor: '212', texto: 'BANCO AURORA' }] }];
  gateway.at(listBanks, answering(200, { centralTransferencias: { bancos } }));
  show('TransferCentralScreen');
  await press('Selecione');
  await press('OUTROS BANCOS');
  await press('BANCO AURORA');
  await screen.findByText('Enviar por');
});

it("transfers to the account's own savings by their variation", async () => {
  const { bank, savings } = await logIn();
  const before = savings.balance;
  show('TransferCentralScreen');
  await press('Selecione');
  await press('KOVARA S.A.');
  await press('Minha poupança');
  await screen.findByText('51 - Poupança');
  await press('Continuar');
  await giveAmount('700');
  await signIt();
  await screen.findByText('Transferência enviada');
  expect(savings.balance).toBe(before + 700);

  const { owner } = savings;
  openAccount({ owner, branch: '1234-5', number: '90001-1' });
  owner.accounts.reverse();
  await startSandbox({ bank }).logIn('marina'); // with the new account
  expect((await loadVariations()).variacoes?.opcoes ?? []).toEqual([]);
});

it('makes the transfers of a series on time, and clears an end that was chosen for another frequency', async () => {
  const { customer, bank, account } = await logIn();
  const sent = () => account.entries.filter(({ amount }) => amount === -1234).length;
  const formParameters = (
    await getProcessTransferParameters({ bancoDestino: '999', agenciaDestino: '1234-5', contaDestino: '33108-2' }, 0)
  ).formParameters;
  show('TransferSettingValue', { formParameters, date: bankDay(2) });
  await press('Repetir transferência');
  await giveAmount('1234');
  await press('Escolha uma quantidade');
  await press('5');
  await screen.findByText(/durante 5 vezes/);
  await press('Toda semana');
  await press('Continuar');
  expect(customer.saw.at(-1)).toBe('Escolha a quantidade de transferências.');
  await press('Escolha uma quantidade');
  await press('2');
  await screen.findByText(/durante 2 vezes/);
  await new Promise((resolve) => setTimeout(resolve, 3000)); // the button ignores a second press directly after the first
  await press('Continuar');
  await signIt();
  await screen.findByText('Transferência agendada');
  expect(account.scheduled.filter(({ amount }) => amount === 1234)).toMatchObject([{ repeats: 'weekly' }, { repeats: 'weekly' }]);
  const counts = [sent()];
  for (const days of [3, 7, 14]) {
    bank.clock.advance(days);
    counts.push(sent());
  }
  expect(counts).toEqual([0, 1, 2, 2]);
});

it('goes on without an end until the customer cancels the whole series', async () => {
  const { bank, account } = await logIn();
  const { formParameters } = await getProcessTransferParameters(
    { bancoDestino: '999', agenciaDestino: '1234-5', contaDestino: '33108-2' },
    0,
  );
  show('TransferSettingValue', { formParameters, date: bankDay(2) });
  await press('Repetir transferência');
  await giveAmount('1234');
  await press('Toda semana');
  await press('Sem fim');
  await press('Continuar');
  await screen.findByText(/Para encerrar, cancele a repetição/);
  await signIt();
  await screen.findByText('Transferência agendada');
  bank.clock.advance(10);
  const series = () => account.scheduled.filter(({ amount }) => amount === 1234);
  expect(series()).toHaveLength(12);
  const [{ id, date }] = series();
  await requestCancelScheduling({ numeroDocumento: String(id), dataLancamento: dayText(date), indicadorCancelamentoSerie: 'S' });
  expect(series()).toEqual([]);
});

it('leaves today, or on the next banking day if it goes to another bank', async () => {
  vi.setSystemTime(new Date(2027, 0, 9, 12));
  await logIn();
  const account = { agenciaDestino: '1234-5', contaDestino: '33108-2' };
  const dayTo = async (bancoDestino: string, date?: string) =>
    draftOfParameters({ ...(await getProcessTransferParameters({ ...account, bancoDestino }, 0)), date }).date;
  expect([await dayTo('999'), await dayTo('318')]).toEqual(['09/01/2027', '11/01/2027']);
  // The customer may also have said the day.
  expect([await dayTo('999', '16/01/2027'), await dayTo('318', '16/01/2027')]).toEqual(['16/01/2027', '18/01/2027']);
});

it('uses the new account of a recipient who has moved only if the customer agrees', async () => {
  await logIn();
  await pickSaved('Recentes', 'Clara Siqueira Lima');
  await giveAmount('100');
  await screen.findByText(/^A conta favorecida mudou para:\s+Agência: 1234-5\s+Conta: 33108-2/);
  await press('Cancelar');
  await waitFor(() => expect(screen.queryByText(/^A conta favorecida mudou/)).toBeNull());
  expect(screen.queryByText('Confirmação')).toBeNull();
  await press('Continuar');
  await screen.findByText(/^A conta favorecida mudou/);
  await press('Continuar');
  await screen.findByText('para Bento Siqueira Lima e Clara Siqueira Lima');
  await screen.findByText('33108-2');
});

it("uses the money in the savings, but can't repeat such a transfer", async () => {
  const { savings } = await logIn('bento');
  const before = savings.balance;
  const { formParameters } = await getProcessTransferParameters(
    { bancoDestino: '999', agenciaDestino: '1234-5', contaDestino: '45678-9' },
    0,
  );
  show('TransferSettingValue', { formParameters });
  await press('Repetir transferência');
  await screen.findByText(/^Saldo disponível/);
  await press('Transferir da');
  await press('Poupança');
  await screen.findByText(/auxílio emergencial/);
  expect(screen.queryByText('Repetir transferência')).toBeNull();
  await giveAmount('300');
  await signIt();
  await screen.findByText('Transferência enviada');
  expect(savings.balance).toBe(before - 300);
});

it('removes a favourite, and distinguishes an empty list from a search without results', async () => {
  await logIn();
  show('TransferCentralScreen');
  fireEvent.click(screen.getByRole('tab', { name: 'Favoritos' }));
  const search = await screen.findByPlaceholderText('Busque pelo nome');
  fireEvent.change(search, { target: { value: 'xyz' } });
  await screen.findByText('Nenhum resultado encontrado');
  fireEvent.change(search, { target: { value: '' } });
  for (const name of ['Aluguel', 'Mesada da Lia']) {
    fireEvent.click(await screen.findByLabelText(`Remover ${name}`));
    await press('Remover favorito');
    await waitFor(() => expect(screen.queryByText(name)).toBeNull());
  }
  await screen.findByText('Nenhuma transferência favorita');
});

it.each([
  ['BENTO', 'Quanto você quer transferir?', true],
  ['siqueira', 'Para quem você quer transferir?', true],
  ['paulo', 'BANCO AURORA', true],
  ['ninguém', 'Transferências', true],
  ['a failure', 'Transferências', false],
  ['nonsense', 'Transferências', false],
])('for the spoken name %s opens "%s"', async (nomeDestino, text, isReported) => {
  const { phone, gateway } = await logIn();
  if (nomeDestino === 'a failure') gateway.at(fetchAccountsByName, answering(500));
  if (nomeDestino === 'nonsense') gateway.at(fetchAccountsByName, answering(200, { centralTransferencias: { contas: 'x' } }));
  show('VoiceTransferScreen', { nomeDestino, valor: '50.00', token: 'a1' });
  await screen.findByText(text);
  const reports = phone.reported.filter(([operation]) => operation === 'sendGoogleAssistantActionStatus');
  expect(reports.map(([, ...told]) => told)).toEqual(isReported ? [['a1', true]] : []);
});

it('understands what the phone adds to an operation as text', async () => {
  const { phone } = await logIn();
  show('VoiceTransferScreen', { opr: 'transferir', params: '{"nomeDestino":"Lia","valor":"50.00","token":"a2"}' });
  expect((await screen.findByLabelText<HTMLInputElement>('Valor')).value).toMatch(/^R\$\s50,00$/);
  expect(phone.reported).toContainEqual(['sendGoogleAssistantActionStatus', 'a2', true]);
});

it("keeps the amount and the date from the menu's assistant", async () => {
  await logIn();
  show('TransferCentralScreen', { name: 'Lia', value: '50.00', date: bankDay(1) });
  await screen.findByText('Amanhã');
  expect(screen.getByLabelText<HTMLInputElement>('Valor').value).toMatch(/^R\$\s50,00$/);
});

const elsewhere = {
  banco: { valor: '999', texto: 'BANCO AURORA', codigoISPB: '30718462' },
  agencia: '0318-9',
  conta: '20417-3',
  tipoConta: ACCOUNT_KINDS.contaCorrente,
  sameOwnershipAccount: true,
  entreContasKov: false,
  tipoTransferencia: 'TED' as const,
};

it('an own account at another bank belongs to the holder of the joint account who is logged in', async () => {
  await startSandbox().logIn('bento', 2);
  expect(await validateDestinationAccount(elsewhere)).toMatchObject({
    nomeFavorecido: 'CLARA SIQUEIRA LIMA',
    cnpjCpf: '777.111.222-68',
  });
});

it("goes on without the name of the account's owner if the bank doesn't tell it", async () => {
  const { gateway } = await logIn();
  gateway.at(findBeneficiary.TED, answering(200, { centralTransferencias: {} }));
  expect(await validateDestinationAccount(elsewhere)).toBeNull();
});

it.each([
  ['12345000167', '2', '00.012.345/0001-67'],
  ['00052998224725', '1', '529.982.247-25'],
])('an own account elsewhere with the document %s belongs to the kind of holder that the bank tells', async (...told) => {
  const [CPFCGC, indicadorPessoa, cnpjCpf] = told;
  const { gateway } = await logIn();
  const parametros = Object.entries({ nomeFavorecido: 'PADARIA', CPFCGC, indicadorPessoa });
  const answer = { centralTransferencias: { parametros: parametros.map(([chave, valor]) => ({ chave, valor })) } };
  gateway.at(findBeneficiary.TED, answering(200, answer));
  const beneficiary = await validateDestinationAccount(elsewhere);
  expect(beneficiary?.cnpjCpf).toBe(cnpjCpf);
  expect(wireDestination({ ...elsewhere, ...beneficiary }).tipoPessoa).toBe(Number(indicadorPessoa));
});
