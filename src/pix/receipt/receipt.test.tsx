import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawReceipt } from '@/journeys/receipt/operations';
import { answer, refuse, startSandbox } from '@/sandbox';
import { payments } from '../payment/sandbox';
import { strangers } from '../shared/sandbox';
import { PIX_ESTADO_PAGAMENTOS } from '../shared/states';
import PaymentReceipt from './PaymentReceipt';

async function show(endToEndId: string, asked: string[] = [], isBroken = false) {
  const draw = answer(drawReceipt, ({ body }) => {
    asked.push(body.document);
    if (isBroken) throw refuse(500, 'Serviço indisponível no momento');
    return { arquivoBase64: 'AAEC' };
  });
  const { bank, logIn } = startSandbox({ answers: [draw] });
  const { accounts } = await logIn('marina');
  payments(bank).set(endToEndId, {
    endToEndId,
    token: '',
    from: accounts[0],
    payee: strangers[0],
    amount: 12_050,
    day: new Date(2026, 11, 26),
    description: '',
    state: PIX_ESTADO_PAGAMENTOS.PAGO.code,
  });
  render(<PaymentReceipt route={{ params: { receiptCod: endToEndId, date: '26/12/2026' } }} />);
  await screen.findByText('R$ 120,50');
}

it('shows the receipt of a paid charge, with its files at hand', async () => {
  const asked: string[] = [];
  await show('E1', asked);
  await screen.findByText('Compartilhar comprovante');
  expect(asked).toEqual(['pngPixBacen', 'pdfPixBacen']);
});

it('keeps the text when the files fail', async () => {
  const asked: string[] = [];
  await show('E2', asked, true);
  await screen.findByText(/indisponível/);
  expect(screen.getByText('R$ 120,50')).toBeTruthy();
  expect(asked).not.toContain('pdfPixBacen');
});
