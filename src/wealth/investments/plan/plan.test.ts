/*
 * Checks the calculations of the plan on small handmade answers, without any request to a bank.
 * `level`, `risk` and `answer` build one plan that two of the tests share, so a changed figure
 * there affects both. The projection test builds its own courses.
 */
import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { getInvestmentsSortedByClass, sortProductsByRisk } from './groups';
import type { Level, Plan } from './operations';
import { cutPeriod, describePeriod, monthsIn } from './period';
import { prepareProjection } from './projection';
import { preparePlan } from './simulation';

// Both "0" and an empty text become 0 months, which falls back to 60. For "45" in years, the cap
// gives 30, and 30 * 12 is 360.
test.each([
  ['007', 'M', '7', 7],
  ['0', 'M', '0', 60],
  ['', 'M', '', 60],
  ['400', 'M', '360', 360],
  ['45', 'y', '30', 360],
] as const)('a period typed as "%s" in %s is shown as "%s" and counts as %i months', (typed, unit, shown, months) => {
  expect([cutPeriod(typed, unit), monthsIn(typed, unit)]).toEqual([shown, months]);
  // Here 60 stands for "nothing chosen". That holds only while no row has a real period of 60
  // months.
  expect(describePeriod(shown, unit)).toMatch(months === 60 ? /^Caso não seja estimado/ : /^Até \w{3}\/\d{4}$/);
});

const level = (code: number, value: number, risk: number, nomeClasse: string) =>
  ({
    codigoAtivoFinanceiro: code,
    nomeAtivoFinanceiro: `Ativo ${code}`,
    valorSugestaoAplicacaoAtivo: value,
    percentualAlocacaoClasse: value / 4,
    codigoTipoRiscoAtivo: risk,
    nomeTipoRiscoAtivo: `Risco ${risk}`,
    dataInicioOperacao: '05.01.2027',
    nomeClasse,
  }) as Level;
const risk = (codigoRiscoPlano: number, share: number) => ({ codigoRiscoPlano, percentualAlocacaoRescisaoPlano: share });
/**
 * The entry with code 0 is the total, placed in the middle to show that position doesn't matter.
 * Risk 30 has no asset, so it gets no name.
 */
const answer = {
  listaNivel: [level(1, 100, 20, 'Prefixado'), level(0, 400, 10, 'Total'), level(2, 300, 10, 'Pós-fixado')],
  listaRiscoPlano: [risk(20, 40), risk(10, 60), risk(30, 0)],
} as Plan;

test('totals are removed from a plan, and its products and risks get shares, names, colours and values', () => {
  // The total becomes 1000 cents, so shares of 40 and 60 per cent give the values 400 and 600
  // below.
  const plan = preparePlan(answer, Money.cents(10), [{ codigoRisco: 20, codigoCorRisco: 'blue' }]);
  // 300 and 100 out of 400. If the total entry were counted, the sum would be 800.
  expect(plan.listaNivel.map((each) => each.percenteOverTotal)).toEqual([75, 25]);
  expect(sortProductsByRisk(plan)).toMatchObject([
    { riskName: 'Risco 20', riskColor: 'blue', value: 400, productsByRisk: [{ codigoAtivoFinanceiro: 1 }] },
    { riskName: 'Risco 10', riskColor: undefined, value: 600, productsByRisk: [{ codigoAtivoFinanceiro: 2 }] },
    { riskName: 'Outros', productsByRisk: [] },
  ]);
  // The shared answer must stay unchanged, because the next test uses it too.
  expect(answer.listaNivel).toHaveLength(3);
});

test('the result only lists what the bank has invested as planned', () => {
  // The two answers may write an amount differently.
  const made = (code: number, value: any) => ({
    nomeAtivoFinanceiroReduzidoAplicacao: `Ativo ${code}`,
    dataInicioOperacaoAplicacao: '05.01.2027',
    valorAplicacaoAtivoAplicacao: value,
  });
  // 300 matches '300.00', but 99 isn't the planned 100, so that class stays in the list without
  // products.
  expect(
    getInvestmentsSortedByClass(preparePlan(answer, Money.cents(4), []).listaNivel, [made(1, 99), made(2, '300.00')]),
  ).toEqual([
    { nomeClasse: 'Pós-fixado', produtos: [made(2, '300.00')] },
    { nomeClasse: 'Prefixado', produtos: [] },
  ]);
});

test('a projection keeps the latest values of the portfolio and of the CDI, and compares their yields', () => {
  const course = (codigoNivel: number, valorBase: number) => ({
    codigoNivel,
    listaPeriodo: [{ numeroMes: 12, valorAplicado: 1000, valorMinimo: valorBase - 20, valorBase, valorMaximo: valorBase + 20 }],
  });
  // Of the two courses with code 1, the later one wins, and code 5 is dropped. The CDI gains 100,
  // the portfolio 90, 110 or 130.
  expect(prepareProjection([course(99, 1100), course(1, 1500), course(5, 1), course(1, 1110)])).toEqual({
    listaNivel: [course(1, 1110), course(99, 1100)],
    portfolioPerCdiAbaixo: 90,
    portfolioPerCdiBase: 110,
    portfolioPerCdiAcima: 130,
  });
  expect(prepareProjection([course(1, 1110)])).toEqual({ listaNivel: [course(1, 1110)] });
});
