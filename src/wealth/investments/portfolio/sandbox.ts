/*
 * Plays the bank's part for the portfolio, with answers worked out from the sandbox customer's
 * investments and pension plans. `positionIn` adds up the investments that share a code, and
 * `heldProduct` turns the sums into one row of the balances. Pension plans have no such
 * investments, so `pensionPlan` builds their rows from the plan itself. The statement reads the
 * same investments through `movementsIn`, so it fits the balances.
 */
import { DateUtil } from '@/core/date';
import {
  ANY,
  answer,
  type Customer,
  described,
  freeOf,
  type Investment,
  investing,
  type JourneyVisit,
  type MenuEntry,
  reais,
  type SandboxJourney,
  writeMoney,
} from '@/sandbox';
import { balanceOf, graceOf, type HeldPlan } from '../../pension/shared/sandbox';
import { listarCoresPadrao } from '../shared/operations';
import { getBalances, type HeldProduct, requestParameterizedText, requestRenderedScreenURL } from './operations';

const { KINDS, ASSET_CLASSES, PRODUCTS } = investing;

/** Investments that belong to a goal or secure a loan aren't available. */
export function positionIn({ investments }: Customer, code: string) {
  // Codes are compared as texts, which is why `movementsIn` converts its argument. An unknown code
  // gives no holdings and sums of 0.
  const holdings = investments.filter((each) => each.code === code);
  const sum = (of: (holding: Investment) => number) => holdings.reduce((all, holding) => all + of(holding), 0);
  return {
    holdings,
    total: sum(({ balance }) => balance),
    available: sum((holding) => (holding.purpose ? 0 : freeOf(holding))),
    yielded: sum(investing.yieldOf),
  };
}

export const MOVEMENT_NAMES = { application: 'Aplicação', redemption: 'Resgate', yield: 'Rendimento' };

/** Oldest first, without cancelled ones. */
export const movementsIn = (customer: Customer, code: number | string) =>
  positionIn(customer, String(code))
    .holdings.flatMap(({ movements }) => movements)
    .filter(({ isCancelled }) => !isCancelled)
    .sort((one, other) => one.number - other.number);

/**
 * Returns an empty list instead of a row if nothing is left, so that `flatMap` in `answers` drops
 * the product.
 */
function heldProduct(customer: Customer, code: string): HeldProduct | [] {
  const { holdings, total, available } = positionIn(customer, code);
  // Name, kind and class come from the first investment, so there must be at least one with this
  // code. `answers` ensures this by taking the codes from the customer's own investments.
  const [{ name, kind, assetClass }] = holdings;
  if (total <= 0) return [];
  // What isn't available counts as blocked. With a total of 1500 reais, of which 500 secure a loan
  // and the rest is free, 1000 are available and 500 blocked. The NUL characters stand for a
  // missing date, and `graceEndOf` removes them.
  return {
    nomeProduto: name,
    codigoProdutoOperacao: KINDS[kind][0],
    codigoModalidadeOperacao: KINDS[kind][1],
    codigoGrupoAtivo: Number(code),
    codigoAtivo: PRODUCTS.some((product) => product.code === code) ? Number(code) : undefined,
    textoSubModalidadeInvestimento: code,
    textoTipoOperacao: kind,
    codigoClasse: assetClass.code,
    nomeClasse: assetClass.name,
    valorSaldoTotal: reais(total).toFixed(2),
    valorSaldoDisponivel: reais(available).toFixed(2),
    valorSaldoCarencia: '0.00',
    valorSaldoBloqueado: reais(total - available).toFixed(2),
    dataLimiteCarencia: '\0'.repeat(10),
  };
}

/**
 * Kept apart from `ASSET_CLASSES` and used for both the rows and the list of colours, so that the
 * code of a plan's class has a colour.
 */
const PENSION_CLASS = { code: 6, name: 'Previdência', colour: '#6A7FDB' };

/** The plan belongs to the pension company, and the bank only displays it. */
function pensionPlan(plan: HeldPlan, now: Date): HeldProduct {
  const total = reais(balanceOf(plan)).toFixed(2);
  // The grace period applies to the plan as a whole. The balance is either all available or all
  // held back, never split.
  const isFree = graceOf(plan, now) === 0;
  return {
    nomeProduto: plan.name,
    codigoProdutoOperacao: KINDS.pension[0],
    codigoModalidadeOperacao: KINDS.pension[1],
    codigoGrupoAtivo: Number(plan.number),
    codigoAtivo: Number(plan.number),
    textoSubModalidadeInvestimento: plan.number,
    codigoClasse: PENSION_CLASS.code,
    nomeClasse: PENSION_CLASS.name,
    valorSaldoTotal: total,
    valorSaldoDisponivel: isFree ? total : '0.00',
    valorSaldoCarencia: isFree ? '0.00' : total,
    valorSaldoBloqueado: '0.00',
  };
}

/**
 * The keys are the two numbers that `messageTypeOf` can return.
 */
const texts: Record<number, string> = {
  18: 'LCI e LCA são isentas de imposto de renda para pessoas físicas e têm a proteção do Fundo Garantidor de Créditos.',
  19: 'Os valores são brutos, antes dos impostos. Rentabilidade passada não garante rentabilidade futura.',
};

/**
 * Several investments can share a code, so the `Set` reduces them to one row per product. Without
 * it, each row would repeat the sum of all of them.
 */
export const answers = [
  answer(getBalances, ({ customer, bank }) => ({
    saldoProdutos: [
      ...[...new Set(customer.investments.map(({ code }) => code))].flatMap((code) => heldProduct(customer, code)),
      ...customer.pensionPlans.filter((plan) => balanceOf(plan) > 0).map((plan) => pensionPlan(plan, bank.clock.now())),
    ],
  })),
  answer(listarCoresPadrao, () => ({
    listaCor: [...ASSET_CLASSES, PENSION_CLASS].map(({ code, colour }) => ({ codigoClasse: code, codigoCor: colour })),
  })),
  answer(
    requestParameterizedText,
    ({ body }) => ({ textoDescricaoMensagemInvestimento: texts[body.codigoTipoMensagemInvestimentoPesquisa] }),
    {
      fields: { codigoTipoMensagemInvestimentoPesquisa: ANY, codigoTipoPerfilPesquisa: ANY },
    },
  ),
  answer(
    requestRenderedScreenURL,
    ({ body }) => {
      // Plans have to be handled before `findProduct`, because their `codigoGrupoAtivo` is a plan
      // number and not a product code. The empty address for investing and redeeming makes
      // `renderOrLeave` offer the investments app.
      if (Number(body.codigoProdutoOperacao) === KINDS.pension[0])
        return { string: body.operacao === 'E' ? 'tela/ExtratoPrevidencia/entrada' : '' };
      const { kind } = investing.findProduct(body.codigoGrupoAtivo);
      // Letters of credit can only be redeemed in the investments app.
      if (body.operacao === 'R' && kind !== 'CDB') return { string: '' };
      // Investing in a CDB, for example, gives "tela/AplicacaoCDB/entrada".
      return { string: `tela/${{ E: 'Extrato', I: 'Aplicacao', R: 'Resgate' }[body.operacao]}${kind}/entrada` };
    },
    { fields: { codigoProdutoOperacao: ANY, codigoModalidadeOperacao: ANY, codigoGrupoAtivo: ANY, operacao: ANY } },
  ),
];

/**
 * `movementsIn` sorts the oldest first, so the list is reversed: movements 1, 2 and 3 of a product
 * appear as 3, 2 and 1.
 */
function aplixStatement({ customer }: JourneyVisit) {
  const items = PRODUCTS.filter(({ name }) => name.includes('Aplix'))
    .flatMap(({ code }) => movementsIn(customer, code))
    .reverse()
    .map(({ kind, amount, date }) => ({
      title: MOVEMENT_NAMES[kind],
      description: DateUtil.format(date),
      value: writeMoney(amount),
    }));
  return described.screen('HeaderList', 'Extrato do Aplix', {
    listProps: { items, emptyText: 'Nenhum lançamento por enquanto' },
  });
}

/**
 * Both names must match those that `showStatement` passes to `journeyRecord`.
 */
export const journeys: SandboxJourney[] = [{ partnerName: 'investimentos', serviceName: 'aplix', start: aplixStatement }];

export const menu: MenuEntry[] = [{ group: 'Investimentos', place: 10, text: 'Minha carteira', screen: 'InvestmentPortfolio' }];
