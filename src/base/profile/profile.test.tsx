import { fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { requestCheckTerms } from '@/base/security/pending-signature/operations';
import { EventBus } from '@/core/events';
import { QelParametersPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { requestHistory, requestPendencies } from '@/journeys/pendencies/operations';
import { usePendencyCount } from '@/journeys/pendencies/pendencies';
import { answering, lostAfter, pretendKit, standBefore } from '@/journeys/testing';
import { leaveUnsigned, startSandbox } from '@/sandbox';
import CompanyCardLimitConfirmationScreen from './card-limit/CompanyCardLimitConfirmationScreen';
import { requestCardAdvance } from './card-limit/operations';
import PendenciesHistoryScreen from './pendencies/PendenciesHistoryScreen';
import PendingSignaturesScreen from './pendencies/PendingSignaturesScreen';
import { securityEntries } from './security';
import { unlockApp } from './unlockApp';

beforeEach(() => KovUser.clear());

const navigation: any = { navigate: vi.fn(), goBack: vi.fn(), addListener: () => () => {} };

test.each([
  ['marina', 'QR-CODE BIOMETRY_YXO SENHAS DESBLOQUEIO-APP DEVICE-STATUS'],
  ['aurora', 'QR-CODE'],
  ['rafael', 'SENHAS DESBLOQUEIO-APP'],
] as const)('the profile protects %s with %s', async (name, ids) => {
  await startSandbox().logIn(name);
  QelParametersPersistenceAS.qelParameters = { BIOMETRIA_FACIAL: 'S' };
  const entries = securityEntries({ hasKovCode: false, situation: 'Em quarentena', quarantineEnd: '20/05/2026' });
  const shown = entries.filter(({ id, visibleWhen }) => id !== 'CENTRAL-SEGURANCA' && visibleWhen?.() !== false);
  expect(shown.map(({ id }) => id).join(' ')).toBe(ids);
  expect(entries[0].target).toMatchObject({ params: { requestParams: { deviceStatusDescription: 'Em quarentena' } } });
});

test.each([
  ['QUARENTENA', 'Seu aplicativo já está liberado para realizar transações financeiras.'],
  ['', 'Não foi possível consultar a situação deste dispositivo. Tente novamente mais tarde.'],
  ['NAO_AUTORIZADO', 'tela/AutorizacaoParaTransacoesFinanceiras/entrada'],
] as const)('unlocking a phone with the status "%s" shows %s', async (device, end) => {
  const { saw } = pretendKit();
  const { phone, logIn } = startSandbox();
  phone.KovRNRenderer.execute = (action) => saw.push(action);
  const marina = await logIn('marina');
  Object.assign(marina, { device });
  await unlockApp(navigation);
  expect(saw).toContain(end);
});

async function openPendencies(name: 'marina' | 'lia', parameters = {}) {
  const customer = pretendKit();
  const sandbox = startSandbox();
  await sandbox.logIn(name);
  Object.assign(KovUser.account ?? {}, { pilotList: ['PND_SHOW_BADGE'] });
  QelParametersPersistenceAS.qelParameters = parameters;
  const counted = vi.fn();
  EventBus.subscribe('UPDATE_LOGIN_PND_BADGE', 'test', counted);
  const show = () =>
    render(
      <>
        <PendingSignaturesScreen route={{ name: 'PendingSignaturesScreen', params: {} }} navigation={navigation} />
        <OverlayHost />
      </>,
    );
  return { ...sandbox, customer, counted, show };
}

test('pending operations are shown without their deadline and open their details', async () => {
  const { bank, counted, show } = await openPendencies('marina', { PND_ENABLE_BADGE: 'S' });
  const recover = bank.misbehave(requestCheckTerms, 'fail');
  show();
  fireEvent.click(await screen.findByText('Doação'));
  const [route, { pendingIssue }] = navigation.navigate.mock.lastCall;
  const donation = bank.customers.marina.unsigned.find(({ title }) => title === 'Doação');
  expect([route, pendingIssue.numeroSequencialOperacaoPendente]).toEqual(['PendingSignatureDetail', donation?.number]);
  expect(counted).toHaveBeenCalledExactlyOnceWith(2);

  recover();
  fireEvent.click(await screen.findByText('Consultar de novo'));
  await waitFor(() => expect(screen.queryByText(/ermo de autorização/)).toBeNull());
});

test('no number is shown if there are no pending operations or the customer may not see it', async () => {
  const { bank, counted, show } = await openPendencies('lia');
  const recover = bank.misbehave(requestPendencies, 'fail');
  show();
  fireEvent.click(await screen.findByText('Tentar de novo'));
  recover();
  await waitFor(() => fireEvent.click(screen.getByText('Tentar de novo')));
  await screen.findByText('Nenhuma pendência');
  expect(counted).not.toHaveBeenCalled();
});

test("the list of pending operations doesn't show a number to customers who may not see it", async () => {
  const { show } = await openPendencies('marina');
  show();
  await screen.findByText('Doação');
  expect(renderHook(usePendencyCount).result.current).toBe(0);
});

test('the history finds cancelled operations on a later page, also if that has to be loaded again', async () => {
  const { bank } = await openPendencies('marina');
  const ended = (textoOperacao: string, indicadorEstado: string) => ({
    numeroSequencialOperacaoPendente: textoOperacao,
    textoOperacao,
    indicadorEstado,
    timestampInclusao: '2026-05-15-12.00.00.000',
  });
  const replies = [
    answering(200, { listaPendencia: [ended('Pix', 'CONFIRMADA')], proximaPagina: 2 }),
    answering(500),
    answering(200, { listaPendencia: [ended('Boleto', 'CANCELADA')] }),
  ];
  standBefore(bank).at(requestHistory, (pass) => (replies.shift() ?? answering(500))(pass));
  render(<PendenciesHistoryScreen navigation={navigation} route={{ name: 'PendenciesHistoryScreen', params: {} }} />);
  fireEvent.click(await screen.findByText('Tentar de novo'));
  await screen.findByText('Boleto');
  fireEvent.click(screen.getByText('CONFIRMADAS'));
  await screen.findByText('Pix');
});

test.each([
  ['lost', answering(504), 'Ainda não sabemos se “Pedir R$ 500,00 para o limite de Empresarial final 2865” deu certo'],
  ['lost after the bank has acted', lostAfter, 'Pendencias'],
  ['a refusal in a successful answer', answering(200, { indicadorEfetivacaoTransacao: 'N' }), 'O banco não fez a alteração'],
] as const)('if the response to a limit request is %s, customers read that', async (_, response, text) => {
  const { saw } = pretendKit();
  const { bank, phone, logIn } = startSandbox();
  phone.KovRNRenderer.execute = (action) => saw.push(action);
  const company = await logIn('aurora');
  // Colleagues order other things for as much meanwhile.
  standBefore(bank).at(requestCardAdvance, (pass) => {
    leaveUnsigned(company, { title: 'Pix', amount: 50_000, receiver: 'Ana', since: bank.clock.now(), carryOut() {} });
    return response(pass);
  });
  const holder = {
    nomePersonalizadoPortador: 'AURORA',
    codigoPrefixoAgencia: '1234',
    numeroContaCorrente: '5678',
    listaSolicitacao: [{ textoSolicitacao: 'Empresarial final 2865' }],
  };
  const confirmar = { numeroSolicitacaoLimiteEmpresarial: 7, valorLimiteSolicitado: 500, listaPortadores: [holder] };
  render(
    <>
      <CompanyCardLimitConfirmationScreen
        navigation={navigation}
        route={{ name: 'CompanyCardLimitConfirmationScreen', params: { confirmar } }}
      />
      <OverlayHost />
    </>,
  );
  fireEvent.click(screen.getByText(/^Pedir/));
  await waitFor(() => expect(saw.join()).toContain(text));
});
