import { expect, it } from 'vitest';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import type { PixDraft } from '../draft';
import { endingOf } from './endings';
import { summaryDates, summaryHeading } from './summaryResult';

const ofCharge = { date: '10/03/2040', code: { request: {}, lastDay: '20/03/2040' } } as unknown as PixDraft;

it.each([
  ['PAGO', 'Resumo do pagamento', ['Pago em']],
  ['AGENDADO', 'Pix agendado', ['Pagar em', 'Pode ser pago até']],
  ['ANALISE_SEGURANCA', 'Resumo do pagamento', ['Data']],
  ['CANCELADO_USUARIO', 'Resumo do pagamento', ['Data']],
] as const)('summarises a charge with the status %s, and only calls it paid if it is', (state, heading, labels) => {
  const { code } = states[state];
  expect([summaryHeading(code), summaryDates(ofCharge, code).map(({ label }) => label)]).toEqual([heading, labels]);
});

it("doesn't promise that a Pix for a later day is sent as soon as somebody else has signed", () => {
  const { text } = endingOf(states.PENDENTE_ASSINATURA.code, ofCharge);
  expect(text?.(ofCharge)).toContain('em 10/03/2040');
});

it('tells customers who have scheduled a Pix where they find it if the answer gets lost', () => {
  const { title, text } = endingOf(states.DESCONHECIDO.code, ofCharge);
  expect([title, text?.(ofCharge)].join()).toMatch(/se o Pix foi agendado.*para 10\/03\/2040.*lançamentos futuros/);
});
