import { expect, test } from 'vitest';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { mayBeCancelled } from './mayBeCancelled';

test.each([
  ['AGENDADO', '21/05/2026', true],
  ['ANALISE_SEGURANCA', '20/05/2026', true],
  ['PENDENTE_ASSINATURA', '21/05/2026', true],
  ['PENDENTE_ASSINATURA', '20/05/2026', false],
  ['PENDENTE', '20/05/2026', false],
  ['DESCONHECIDO', '21/05/2026', true],
  ['DESCONHECIDO', '20/05/2026', false],
  ['PAGO', '21/05/2026', false],
] as const)('on 20 May, a payment in state %s for %s can be cancelled: %s', (state, date, expected) => {
  expect(mayBeCancelled({ state: states[state].code, date }, '20/05/2026')).toBe(expected);
});
