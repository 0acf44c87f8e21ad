/*
 * Plays the bank's fund service in the sandbox. Catalogue, details, statements and documents are
 * worked out on request from the sandbox's products, the bank's clock and the customer's
 * movements, so they agree with one another and with the portfolio. `recordOf` builds the entry
 * shared by the lists and the details, and `answers` ties the operations to these helpers.
 */
import { DateUtil } from '@/core/date';
import { MONTHS } from '@/core/date/pattern';
import { shift } from '@/core/date/shift';
import { flag } from '@/core/text';
import {
  ANY,
  type Answer,
  answer,
  drawTextPdf,
  type HoldingMovement,
  type InvestmentProduct,
  investing,
  type MenuEntry,
  reais,
  refuse,
  wireDay,
} from '@/sandbox';
import { assetKeyOf } from '../order/sandbox';
import { MOVEMENT_NAMES, movementsIn, positionIn } from '../portfolio/sandbox';
import { monthsOf } from '../yield/sandbox';
import {
  type Fund,
  fundAutoAdhesion,
  makeExtractFund,
  makeExtractFundsAlreadyRedeemed,
  makeExtractFundsDatail,
  requestFundDetails,
  requestListInvestmentFunds,
} from './operations';

const { KOV_CASH, PRODUCTS, sumOf } = investing;
const FUNDS = PRODUCTS.filter(({ kind }) => kind === 'fund');

/**
 * Codes are compared as text, since requests may carry them as numbers while products hold
 * strings. An unknown code is refused with a 404 instead of giving undefined.
 */
export function findFund(code: number | string): InvestmentProduct {
  const fund = FUNDS.find((each) => each.code === String(code));
  if (!fund) throw refuse(404, 'Não encontramos este fundo');
  return fund;
}

/** Funds that pay out on the same day can also be paid from another institution. */
export const closingTimeOf = ({ days, risk }: InvestmentProduct) => (days > 0 ? undefined : risk > 10 ? '17:00:00' : '23:59:00');

/**
 * A code of 3001 gives 4123001000190. As a number it has no leading zero, so `documentOf` must pad
 * it to 14 digits before it takes the first eight.
 */
const cnpjOf = ({ code }: InvestmentProduct) => Number(`412${code}000190`);

/**
 * Describes a fund as the catalogue lists it. Asset classes up to `INFLATION` are merged into the
 * one family 'Renda fixa', so the order of the class codes matters here.
 */
function recordOf(fund: InvestmentProduct, now: Date): Fund {
  const { code } = fund.assetClass;
  const family = code <= investing.INFLATION.code ? { code: 1, name: 'Renda fixa' } : fund.assetClass;
  // Monthly rates are compounded, not added: twelve months of 1% make about 1.1268, which is
  // reported as 12.68.
  const year = monthsOf(fund, now, 12).reduce((worth, month) => worth * (1 + month.percentualRentabilidade / 100), 1);
  return {
    codigoFundo: Number(fund.code),
    nomeReduzidoFundo: fund.name,
    valorAplicacaoMinimo: reais(fund.least),
    codigoTipoFamiliaFundo: family.code,
    textoTipoFamiliaFundo: family.name,
    codigoTipoRiscoFundo: fund.risk,
    percentualRentabilidadePrimeiroAno: Number(((year - 1) * 100).toFixed(2)),
    percentualRentabilidadeMes: investing.rateIn(fund, now),
  };
}

const ofFund = { fields: { codigoFundo: ANY } };
const DOCUMENTS: Record<string, string> = { REG: 'Regulamento', LAM: 'Lâmina', FIC: 'Informações complementares' };

/**
 * Draws a document from its file name: three letters for the type, the first eight digits of the
 * fund's CNPJ, then '.pdf'. REG04123001.pdf is the 'Regulamento' of the fund with code 3001. The
 * monthly report has a fixed name and covers all funds, so it is handled first.
 */
function documentOf(file: string) {
  if (file === 'informativo-mensal.pdf') {
    return drawTextPdf(
      'Informativo mensal',
      FUNDS.map(({ name, rate }) => `${name}: cerca de ${rate}% ao mês`.replace('.', ',')),
    );
  }
  const fund = FUNDS.find((each) => file.slice(3) === `${String(cnpjOf(each)).padStart(14, '0').slice(0, 8)}.pdf`);
  const title = DOCUMENTS[file.slice(0, 3)];
  if (!fund || !title) throw refuse(404, 'Documento não encontrado');
  return drawTextPdf(title, [`Fundo ${fund.name}`, `Classe: ${fund.assetClass.name}`, `Resgate em D+${fund.days}`]);
}

export const answers: Answer[] = [
  answer(requestListInvestmentFunds, ({ bank }) => ({
    listaOcorrencia: FUNDS.map((fund) => recordOf(fund, bank.clock.now())),
  })),
  answer(fundAutoAdhesion, ({ bank }) => ({ fundos: [recordOf(KOV_CASH, bank.clock.now())] })),
  answer(
    requestFundDetails,
    ({ body, customer, bank }) => {
      const fund = findFund(body.codigoFundo);
      // The fund's code is taken out of the record. Fields of `asset` are spread later and win
      // over those of the same name.
      const { codigoFundo: _code, ...record } = recordOf(fund, bank.clock.now());
      const {
        codigoProdutoInvestimentoFinanceiro: _product,
        textoSubModalidadeInvestimento: _subModality,
        ...asset
      } = assetKeyOf(fund, customer, bank.clock.now());
      return {
        ...record,
        ...asset,
        numeroCadastroNacPessoasJuridicasFundo: cnpjOf(fund),
        percentualTaxaAdministracao: fund.risk / 25,
        horarioMaximoAplicacao: closingTimeOf(fund),
        indicadorPermissaoPagamentoInstantaneoExterno: flag(closingTimeOf(fund)),
      };
    },
    ofFund,
  ),
  answer(makeExtractFundsAlreadyRedeemed, ({ customer, bank }) => ({
    fundos: FUNDS.filter(({ code }) => movementsIn(customer, code).length > 0 && positionIn(customer, code).total === 0).map(
      (fund) => recordOf(fund, bank.clock.now()),
    ),
  })),
  answer(
    makeExtractFund,
    ({ body, customer, bank }) => {
      const now = bank.clock.now();
      // The statement starts with the month of the first movement, which relies on `movementsIn`
      // giving the oldest one first. Without movements it is the current month.
      const first = DateUtil.format(movementsIn(customer, body.codigoFundo)[0]?.date ?? now, 'YYYY-MM');
      // Goes back at most 60 months, newest first. 'YYYY-MM' texts sort like dates, so a plain
      // comparison is enough: from May with a first movement in March, three months remain.
      const meses = Array.from({ length: 60 }, (_, back) => shift(now, -back, 'M'))
        .filter((date) => DateUtil.format(date, 'YYYY-MM') >= first)
        .map((date) => `${MONTHS[date.getMonth()].toUpperCase()}/${date.getFullYear()}`);
      return { mesReferencia: meses[0], meses };
    },
    ofFund,
  ),
  answer(
    makeExtractFundsDatail,
    ({ body, customer }) => {
      // `mes` counts from 1 but Date counts months from 0, so `mes - 1` is the start of the month
      // and `mes` the start of the next. December rolls over into January. The end itself is
      // excluded.
      const [start, end] = [new Date(body.ano, body.mes - 1), new Date(body.ano, body.mes)];
      // The balances are sums of movements. If those until the end add up to 1,155 and those of
      // the month to 155, the month began with 1,000.
      const until = movementsIn(customer, body.codigoFundo).filter(({ date }) => date < end);
      const month = until.filter(({ date }) => date >= start);
      const total = (wanted: HoldingMovement['kind']) => sumOf(month.filter(({ kind }) => kind === wanted));
      return {
        valorSaldoAnterior: reais(sumOf(until) - sumOf(month)),
        valorAplicacoes: reais(total('application')),
        valorResgates: reais(Math.abs(total('redemption'))),
        valorImposto: reais(month.reduce((sum, { tax = 0 }) => sum + tax, 0)),
        valorRendimento: reais(total('yield')),
        valorSaldoAtual: reais(sumOf(until)),
        lancamentos: month.map(({ number, date, kind, amount }) => ({
          numeroDocumento: number,
          data: wireDay(date),
          descricao: MOVEMENT_NAMES[kind],
          valor: reais(amount),
        })),
      };
    },
    { fields: { codigoFundo: ANY, ano: ANY, mes: ANY } },
  ),
  { operation: { method: 'GET', path: '/documentos/fundos/{file}' }, forAnyone: true, give: ({ body }) => documentOf(body.file) },
];

export const menu: MenuEntry[] = [
  { group: 'Investimentos', place: 20, text: 'Fundos', screen: 'InvestmentFunds', params: { screenRequest: 'INVEST' } },
];
