import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { findNews } from '@/core/publisher/operations';
import { json, persisted } from '@/core/storage';
import { loadGlyphs } from '@/design-system/icons/useGlyph';
import { OverlayHost } from '@/design-system/overlay';
import { pretendKit } from '@/journeys/testing';
import { answerAnyone, startSandbox } from '@/sandbox';
import PaymentCentral from './PaymentCentral';

const cache = persisted('@PAYMENT_CENTRAL:home', json({}), 'device');

async function open(published: object) {
  pretendKit();
  const { phone, logIn } = startSandbox({
    answers: [answerAnyone(findNews, () => [{ textoNoticia: JSON.stringify(published) }])],
  });
  await logIn('marina');
  await cache.remove();
  const navigation = { navigate: vi.fn(), goBack: vi.fn() };
  const execute = vi.spyOn(phone.KovRNRenderer, 'execute').mockImplementation(() => {});
  render(
    <>
      <PaymentCentral route={{ name: 'PaymentCentral', params: {} }} navigation={navigation as unknown as Navigation} />
      <OverlayHost />
    </>,
  );
  const reports = (text: string) => waitFor(() => expect(phone.reported.join('\n')).toContain(text));
  return { execute, reports, ...navigation };
}

const native = (target: string) => ({ type: '2', target });

it('shows and reports what the bank has published, with more shortcuts in a sheet', async () => {
  const titles = ['Um', 'Dois', 'Três', 'Quatro', 'Recarga  de celular'];
  const { execute, reports } = await open({
    quickAccess: titles.map((title, place) => ({ id: title, title, icon: 'fin-unknown', url: native(`tela/Atalho/n${place}`) })),
    balance: { receipt: null },
    installment: [
      { id: 'vencidos', description: 'Vencidos', icon: 'fin-unknown', screen: native('tela/Boletos/vencidos') },
      { id: 'novo', description: 'De outra versão', icon: 'calendar', screen: { type: 1, target: 'Unknown' } },
    ],
  });
  fireEvent.click(await screen.findByText('Vencidos'));
  await reports('agenda_boletos||vencidos');
  expect(screen.queryByText('De outra versão')).toBeNull();

  fireEvent.click(await screen.findByText(/^Agendado/));
  await reports('balance||lancamentos_futuros');

  // The bank has more icons than we do.
  await loadGlyphs();
  expect(screen.queryAllByText(/not found/)).toEqual([]);

  expect(screen.queryByText('Quatro')).toBeNull();
  fireEvent.click(screen.getByText('Mais opções'));
  fireEvent.click(await screen.findByText(/^Recarga/));
  await reports('CLICK||ACESSA||Recarga__de_celular');
  await reports('CENTRAL_PAGAMENTOS||ACESSA_Recarga__de_celular');
  await waitFor(() => expect(execute.mock.calls.map(([action]) => action)).toEqual(['tela/Boletos/vencidos', 'tela/Atalho/n4']));
});

it("goes back if the published content can't be shown, and doesn't store it", async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { goBack } = await open({ quickAccess: 'nonsense' });
  await waitFor(() => expect(goBack).toHaveBeenCalledOnce());
  expect(await cache.get()).toEqual({});
});
