/*
 * Renders the receipt screen against a sandbox whose drawing of files is replaced, and checks what
 * remains usable when a file fails. `show` stores a paid payment, renders the screen and waits for
 * the text, so each test begins where the files are being loaded. The last test looks only at the
 * labels of the receipts on offer.
 */
import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { QelParametersPersistenceAS } from '@/core/storage';
import { drawReceipt } from '@/journeys/receipt/operations';
import { answer, refuse, startSandbox } from '@/sandbox';
import { cardSource } from '../payment/credit/card/cards';
import { instalmentSource } from '../payment/credit/plans';
import { newPayment, type Source } from '../payment/draft';
import { receiptsOf } from '../payment/result/receiptsOf';
import { payments } from '../payment/sandbox';
import { strangers } from '../shared/sandbox';
import { PIX_ESTADO_PAGAMENTOS } from '../shared/states';
import { AccountOrigin, PersonType } from '../shared/tables';
import PaymentReceipt from './PaymentReceipt';

/**
 * Each test passes its own identifier. It is part of the query keys, so a receipt cached by one
 * test can't serve another.
 */
async function show(endToEndId: string, asked: string[] = [], broken = '') {
  const draw = answer(drawReceipt, ({ body }) => {
    // The request is noted before it may be refused, so `asked` also contains the files that
    // failed.
    asked.push(body.document);
    if (broken && body.document.startsWith(broken)) throw refuse(500, 'Serviço indisponível no momento');
    return { arquivoBase64: 'AAEC' };
  });
  const { bank, logIn } = startSandbox({ answers: [draw] });
  const { accounts } = await logIn('marina');
  // The amount is in cents, so 12,050 appears as "R$ 120,50". Months count from 0, which makes 11
  // December; the day must match the date given to the screen, or the sandbox refuses the receipt.
  payments(bank).set(endToEndId, {
    endToEndId,
    token: '',
    from: accounts[0],
    payee: strangers[0],
    amount: 12_050,
    day: new Date(2026, 11, 26),
    paidAt: new Date(2026, 11, 26),
    description: '',
    state: PIX_ESTADO_PAGAMENTOS.PAGO.code,
  });
  render(<PaymentReceipt route={{ params: { receiptCod: endToEndId, date: '26/12/2026' } }} />);
  await screen.findByText('R$ 120,50');
}

it('shows the receipt of a paid charge, with its files at hand', async () => {
  const asked: string[] = [];
  await show('E1', asked);
  // The button appears only after the PDF has settled, so both requests have been made by now.
  await screen.findByText('Compartilhar comprovante');
  // The order matters as well: the picture is drawn before the PDF.
  expect(asked).toEqual(['pngPixBacen', 'pdfPixBacen']);
});

it('keeps the text when the files fail', async () => {
  const asked: string[] = [];
  await show('E2', asked, 'png');
  await screen.findByText(/indisponível/);
  expect(screen.getByText('R$ 120,50')).toBeTruthy();
  // The PDF waits for the picture, so it must not have been requested.
  expect(asked).not.toContain('pdfPixBacen');
});

it('shares the picture of a receipt whose PDF failed', async () => {
  await show('E3', [], 'pdf');
  await screen.findByText(/indisponível/);
  // No waiting is needed: the error that brings up the message also ends the PDF's pending state,
  // so both appear together.
  expect(screen.getByText('Compartilhar comprovante')).toBeTruthy();
});

it('offers the receipts that there are', () => {
  const labels = (state: { code: number }, source: Source, isLoaded = true) => {
    const payee = { name: 'Paulo', person: PersonType.NATURAL_PERSON };
    const outcome = { endToEndId: 'E1', state: state.code };
    const draft = newPayment(payee, 'KEY', '26/12/2026', { source, outcome });
    // Only the labels are read and no entry is opened, so no navigation is passed.
    return receiptsOf(draft, state.code, isLoaded).map(({ label }) => label);
  };
  const { PAGO, PENDENTE, NEGADO_SED, DESCONHECIDO } = PIX_ESTADO_PAGAMENTOS;
  const account = { kind: AccountOrigin.AVAILABLE, name: 'Conta corrente' };
  expect([PAGO, PENDENTE].map((state) => labels(state, account))).toEqual([['Abrir comprovante'], []]);
  // The credit has a receipt of its own, next to that of the Pix.
  expect(labels(PENDENTE, instalmentSource)).toEqual(['Comprovante Pix', 'Comprovante Parcela Pix']);
  expect([NEGADO_SED, DESCONHECIDO].flatMap((state) => labels(state, cardSource))).toEqual([]);

  QelParametersPersistenceAS.qelParameters = { PIX_COMPROVANTE_CONTINGENCIA: 'true' };
  expect(labels(PAGO, account, false)).toEqual(['Comprovante em instantes']);
  expect(labels(PAGO, account)).toEqual(['Abrir comprovante']);
  // Undoes the global setting, which would otherwise outlive this test.
  QelParametersPersistenceAS.qelParameters = {};
});
