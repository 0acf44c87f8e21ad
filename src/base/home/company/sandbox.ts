/*
 * Plays the bank behind a company's home. The summary of bills is computed from the visit's slips
 * and the sandbox bank's clock, while the journeys are fixed screens for the solution shortcuts.
 */
import { DateUtil, daysLate } from '@/core/date';
import { isToPay, membershipOf, slipsOf, startOfDay } from '@/payments/dda/shared/sandbox';
import { answer, described, formatCents, reais, type SandboxJourney, sumOf } from '@/sandbox';
import { findBillSchedule } from './operations';

/** Which due dates each row includes. What can still be paid on time isn't overdue. */
function rowsOn(today: Date) {
  // The rows overlap: a slip due today with `late` 0 is summed in 'hoje' and in 'semana', so the
  // three amounts don't add up to a total.
  const late = (due: Date) => daysLate(due, today);
  return [
    { titulo: 'Vencem hoje', tipo: 'hoje', includes: (due: Date) => late(due) === 0 },
    { titulo: 'Próximos 7 dias', tipo: 'semana', includes: (due: Date) => late(due) <= 0 && due <= DateUtil.addDays(today, 7) },
    { titulo: 'Vencidos', tipo: 'vencidos', includes: (due: Date) => late(due) > 0 && due >= DateUtil.addDays(today, -60) },
  ];
}

export const answers = [
  answer(findBillSchedule, (visit) => {
    // Without a contract the list is empty instead of holding three rows of zero, because
    // BillSchedule offers the registration for an empty list alone.
    if (!membershipOf(visit.bank, visit.customer).contract) return { listaBoletos: [] };
    // The limits count from the start of the day. On 30 April, 'semana' reaches to 7 May and
    // 'vencidos' back to 1 March. `includes` is taken out here, so the answer holds just the row's
    // data.
    const listaBoletos = rowsOn(startOfDay(visit.bank.clock.now())).map(({ includes, ...row }) => {
      const slips = slipsOf(visit).filter((slip) => isToPay(visit, slip) && includes(slip.due));
      const total = sumOf(slips);
      return { ...row, valor: reais(total), acessibilidade: `${row.titulo}: R$ ${formatCents(total)} em boletos` };
    });
    return { listaBoletos };
  }),
];

/**
 * Turns each key of `texts` into the title of an accordion and its value into the text; `more`
 * follows below them.
 */
const advice = (title: string, texts: Record<string, string>, ...more: object[]) =>
  described.screen('ContentVIZ', title, {
    items: [...Object.entries(texts).map(([title, text]) => ({ type: 'accordion', title, text })), ...more],
  });
const line = (label: string, icon: string, target: string) => ({
  type: 'contentLine',
  line: { label, icon, action: { name: 'open', params: { type: 'SCREEN', target } } },
});

/** What the company home's solutions lead to. */
export const journeys: SandboxJourney[] = [
  {
    partnerName: 'empresas',
    serviceName: 'solucoes-empresas',
    // Screen titles must equal the labels in PJSolutionsList, which solutions.test.ts compares.
    start: () =>
      advice(
        'Benefícios Kov',
        { 'O que sua empresa já tem': 'Os pontos das compras no cartão viram descontos e serviços.' },
        line('Pontos da empresa', 'rewards-gift', 'CompanyPoints'),
      ),
    screens: {
      'tornel-pj': () =>
        advice('Tornel PJ', {
          'Separe as contas': 'Pague-se um salário, e deixe o dinheiro da empresa na conta da empresa.',
          'Saiba quanto custa vender': 'Some material, taxas e impostos antes de dar um desconto.',
          'Guarde para os meses fracos': 'Três meses de despesas fixas bastam para atravessar a maioria deles.',
        }),
      'credito-para-empresas': () =>
        advice(
          'Acesso a crédito',
          { 'Antes de pedir': 'Veja se as parcelas cabem no mês em que sua empresa vende menos.' },
          line('Capital de giro', 'money-note-coin', 'CdcRootGiro'),
          line('Cheque especial', 'fin-bank-account', 'OverdraftLimit'),
        ),
    },
  },
];
