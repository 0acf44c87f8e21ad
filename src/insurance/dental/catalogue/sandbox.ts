/*
 * Builds the sandbox's dental catalogue: the items for sale, the short texts on their cards and
 * the coverages of an item. Seven plans are crossed with three payment periods, which gives 21
 * items. The plan codes from the constants tie these lists together: an item's code is the plan's
 * code plus an offset for the period, and the coverages are found by taking that offset away
 * again.
 */
import { DENTAL } from '../constants';
import type { DentalPlan } from '../records';

const { PLAN_CODE, PAYMENT_PERIODS } = DENTAL;

const COVERAGES = {
  emergency: ['Urgência 24 horas', 'Dor, dente quebrado ou sangramento: há um dentista de plantão todos os dias.'],
  prevention: ['Consultas e limpeza', 'Duas limpezas por ano, com aplicação de flúor e orientação.'],
  fillings: ['Restaurações e canal', 'Tratamento de cáries e de canal em qualquer dente.'],
  extraction: ['Extrações e pequenas cirurgias', 'Também do siso, com os exames de que o dentista precisar.'],
  children: ['Odontopediatria', 'Dentistas para crianças, com selantes e mantenedores de espaço.'],
  braces: ['Aparelho ortodôntico', 'Documentação, instalação e manutenção mensal do aparelho.'],
  whitening: ['Clareamento', 'Clareamento caseiro, uma vez a cada dois anos.'],
  prosthetics: ['Próteses', 'Coroas e próteses previstas pela ANS.'],
} as const;

type Coverage = keyof typeof COVERAGES;
/**
 * Shared by the plans that spread it. Cuidado Social lists its two coverages itself, because it
 * has fewer than these four.
 */
const basic: Coverage[] = ['emergency', 'prevention', 'fillings', 'extraction'];

/** The insurer's codes for dental plans. */
export const DENTAL_PRODUCT = { codigoProduto: 71, codigoModalidade: 710 };

/** Monthly prices, in cents. */
const PLANS: { code: number; name: string; price: number; text: string; covers: Coverage[] }[] = [
  { code: PLAN_CODE.Essencial, name: 'Cuidado Essencial', price: 2990, text: 'O que todo sorriso precisa', covers: basic },
  {
    code: PLAN_CODE.Absoluto,
    name: 'Cuidado Absoluto',
    price: 5990,
    text: 'O mais completo, com próteses e clareamento',
    covers: [...basic, 'prosthetics', 'whitening'],
  },
  {
    code: PLAN_CODE.Social,
    name: 'Cuidado Social',
    price: 1990,
    text: 'Urgência e prevenção',
    covers: ['emergency', 'prevention'],
  },
  { code: PLAN_CODE.Junior, name: 'Júnior', price: 2490, text: 'Para crianças de até 12 anos', covers: [...basic, 'children'] },
  { code: PLAN_CODE.Estetica, name: 'Estética', price: 7490, text: 'Para clarear e alinhar', covers: [...basic, 'whitening'] },
  { code: PLAN_CODE.Equilibrio, name: 'Equilíbrio', price: 3990, text: 'Com próteses', covers: [...basic, 'prosthetics'] },
  { code: PLAN_CODE.Orto, name: 'Orto', price: 9990, text: 'Com aparelho ortodôntico', covers: [...basic, 'braces'] },
];

/** Each payment period has its own product codes, which begin with that of the monthly plan. */
const PERIODS = [
  { months: PAYMENT_PERIODS.MONTHLY, name: 'Mensal', pays: 1 },
  { months: PAYMENT_PERIODS.ANNUAL, name: 'Anual', pays: 12 },
  { months: PAYMENT_PERIODS.BIANNUAL, name: 'Bienal', pays: 22 },
];

/**
 * The place of the period, 0 to 2, adds 100 to the code at a time: Cuidado Essencial is 7101, 7201
 * and 7301. Its annual price is 2990 × 12 / 100 = 358.8 reais. The dental product code leaves the
 * period out, so it stays 1 for this plan.
 */
export const DENTAL_ITEMS: DentalPlan[] = PERIODS.flatMap(({ months, name, pays }, place) =>
  PLANS.map(({ code, name: plan, price }) => ({
    codigoItemComercializacaoLista: code + 100 * place,
    textoItemComercializacaoLista: plan,
    codigoModalidadePagamento: months,
    textoModalidadePagamento: name,
    valorPremioDesconto: (price * pays) / 100,
    ...DENTAL_PRODUCT,
    codigoProdutoOdontologico: code - PLAN_CODE.Essencial + 1,
  })),
);

export const CARD_TEXTS = PLANS.map(({ code, text }, place) => ({
  codigoParametro: place + 1,
  valorParametro: String(code),
  textoDescricaoParametro: text,
}));

/**
 * 7202 − 7102 is 100, so the annual item finds Cuidado Absoluto. This needs plan codes that never
 * lie a multiple of 100 apart. An item without a matching plan gets an empty list.
 */
export const coveragesOf = (item: number) =>
  (PLANS.find(({ code }) => (item - code) % 100 === 0)?.covers ?? []).map((name) => {
    const [nomeCobertura, textoCobertura] = COVERAGES[name];
    return { nomeCobertura, textoCobertura };
  });
