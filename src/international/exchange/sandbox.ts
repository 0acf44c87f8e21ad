/*
 * Plays the bank for the exchange area: it answers the area's requests and derives notices from
 * the state kept in `bank`. The list, the reason for a refusal, the earlier dossier and the
 * notices all read the transfers through `remittancesOf`, so they agree with each other. Notices
 * aren't stored here but worked out from each transfer's state and the bank's clock.
 */
import { BUNDLES } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import {
  addresseeOf,
  answer,
  type Bank,
  CATEGORIES,
  type Customer,
  cents,
  dayText,
  type FeatureSandbox,
  foreign,
  type MenuEntry,
  type Notice,
  reais,
  refuse,
} from '@/sandbox';
import { CANAL, CODIGO_TRIBUTO_IOF, SALE, SYSTEM } from './codes';
import { inCurrency, toReais } from './conversion';
import { InserirLogArq3 } from './gateway';
import * as exchange from './operations';
import {
  findNature,
  isClosedFor,
  type KeptRemittance,
  listed,
  naturesFor,
  OWN_NATURE,
  ratesOn,
  remittancesOf,
  signOf,
} from './register/sandbox';
import { fetchDossieAsync, recuperarDadosDossieCambioCompra, recuperarDossieRemessa } from './remittances/operations';
import { EstadoRemessa, PENDING } from './remittances/states';
import { FEE } from './send/sandbox';

/**
 * A percentage, not a fraction: 100,000 cents give 380 cents of tax.
 */
const IOF_OF_PURCHASES = 0.38;
/**
 * `OWN_NATURE` is accepted without a look at the customer's list; any other code must be in it.
 */
const isSold = (customer: Customer, code: number) =>
  code === OWN_NATURE || naturesFor(customer).some((nature) => nature.code === code);

/**
 * The notices open this name, and the entry below leads it to the detail screen. Both must use the
 * same one.
 */
const OPERATION = 'remessa';

export const operations: FeatureSandbox['operations'] = [
  { opr: OPERATION, rn: true, target: 'DetalheRemessa', targetBundle: BUNDLES.CAMBIO, loginRequired: true },
];

const DAYS_TO_REMIND = 2;

/** What the bank tells the sender about its analysis, and when. */
function newsOf({ state, decided, refusal, past }: KeptRemittance): { date: Date; titulo: string; text?: string } | undefined {
  // A decision takes precedence over any deadline. A decided state other than the two named here
  // is reported as refused.
  if (decided) {
    const outcome = { [EstadoRemessa.LIQUIDADA]: 'concluída', [EstadoRemessa.DEVOLVIDA]: 'devolvida' }[state] ?? 'recusada';
    return { date: decided, titulo: `Remessa ${outcome}`, text: refusal };
  }
  // Without a decision or a deadline there is nothing to report.
  if (!past?.until) return;
  // The reminder is dated ahead of the deadline: for an answer due on the 10th, it is dated the
  // 8th.
  if (state === PENDING) {
    const text = `Responda até ${dayText(past.until)}, ou o dinheiro volta para a sua conta.`;
    return { date: shift(past.until, -DAYS_TO_REMIND, 'd'), titulo: 'Sua remessa espera uma informação', text };
  }
  // Returned without a decision means that the deadline passed, so the deadline is the date of the
  // news. Other states give no news.
  if (state === EstadoRemessa.DEVOLVIDA)
    return {
      date: past.until,
      titulo: 'Remessa devolvida',
      text: 'Faltou a sua resposta, e o dinheiro voltou para a sua conta.',
    };
}

/**
 * An empty array drops a transfer from the result, so those without news leave no gap.
 */
export const notices = (bank: Bank): Notice[] =>
  Object.values(bank.customers).flatMap((customer) =>
    remittancesOf(bank, customer).flatMap((remittance): Notice[] => {
      const { number, party, currency, state } = remittance;
      const news = newsOf(remittance);
      // News may lie in the future, as a reminder does at first. It is held back until the bank's
      // clock reaches its date.
      if (!news || news.date > bank.clock.now()) return [];
      const { date, titulo, text = '' } = news;
      // Trimming removes the space that is left at the end if there is no text.
      const mensagem = `${inCurrency(foreign(remittance.foreign), signOf(currency))} para ${party}. ${text}`.trim();
      const about = {
        ...CATEGORIES.notice,
        to: addresseeOf(customer, { account: remittance.from }),
        opens: { opr: OPERATION, numero: number },
      };
      // The state is part of the code, so a transfer's later news differs from its earlier news:
      // `X7-Pendente`, then `X7-Devolvida`.
      return [{ ...about, code: `X${number}-${state}`, date, titulo, mensagem }];
    }),
  );

/**
 * Each entry pairs a request with the function that produces its answer. Amounts are kept in cents
 * and converted with `reais` on the way out. In the first answer, `vlTaxEspc` is 4.5% above the
 * sale rate: 5 gives 5.225.
 */
export const answers = [
  answer(
    exchange.listarTaxasCambio,
    ({ bank }) => ({
      tabOcr: ratesOn(bank).map(({ name, sale, purchase }) => ({
        txDcrMoe: `TAXA ${name}`,
        vlTaxVnd: sale,
        vlTaxCmpr: purchase,
        vlTaxEspc: Number((sale * 1.045).toFixed(4)),
        tsCtc: DateUtil.format(bank.clock.now(), 'YYYY-MM-DDTHH:mm:ss'),
      })),
    }),
    { fields: { cdCnlE: CANAL } },
  ),
  answer(
    exchange.consultarDisponibilidade,
    ({ bank, customer }) => ({ codigoIndicadorSistemaFechamento: isClosedFor(bank, customer) ? 'S' : 'N' }),
    { fields: { codigoInterfaceCanal: CANAL, siglaSistema: SYSTEM } },
  ),
  answer(exchange.buscaMoedasRequest, ({ body, bank }) => ({
    listaMoeda: ratesOn(bank).map(({ code, name, sign, sale, purchase }) => ({
      codigoMoedaEstrangeira: code,
      nomeMoeda: name,
      siglaMoeda: sign,
      valorTaxaVenda: sale,
      valorTaxaCompra: purchase,
      valorTarifa: body.codigoTipoOperacaoCambial === SALE ? reais(FEE) : 0,
    })),
  })),
  answer(exchange.buscaTributosRequest, ({ body }) => {
    const code = body.codigoFatoOperacionalCambio;
    const isPurchase = body.codigoProdutoOperacao === 702;
    // A purchase has one fixed rate; otherwise the rate depends on the purpose.
    const tax = isPurchase ? IOF_OF_PURCHASES : findNature(code).tax;
    const amount = cents(body.valorOperacao);
    // At a rate of 1, the conversion only adds the tax and rounds. 100,000 cents at 0.38 become
    // 100,380, which leaves 380. Using the app's own function keeps the rounding the same.
    const iof = toReais(amount, { rate: 1, tax }) - amount;
    return {
      listaTributo: [
        { codigoTributo: 1, valorPercentual: 0, valorTributo: 0 },
        { codigoTributo: CODIGO_TRIBUTO_IOF, valorPercentual: tax, valorTributo: reais(iof) },
      ],
    };
  }),
  answer(exchange.validarRequest, ({ body, customer }) => {
    // Product 702 passes whatever its purpose is. Other products need a purpose that this customer
    // can use.
    const isAllowed = body.codigoProdutoOperacao === 702 || isSold(customer, body.codigoFatoOperacionalCambio);
    if (!isAllowed) throw refuse(422, 'Esta operação não é feita pelo aplicativo. Fale com a sua agência.');
    return {};
  }),
  answer(InserirLogArq3, () => ({})),
  answer(fetchDossieAsync, ({ bank, customer }) => ({ listaDossie: remittancesOf(bank, customer).map(listed) })),
  answer(recuperarDadosDossieCambioCompra, ({ bank, customer, body }) => {
    // An unknown number isn't an error here: the reason is just undefined.
    const found = remittancesOf(bank, customer).find(({ number }) => number === body.numeroIdentificadorDossieCambio);
    return { txMtvRsa: found?.refusal };
  }),
  answer(recuperarDossieRemessa, ({ bank, customer, body }) => {
    const found = remittancesOf(bank, customer).find(({ number }) => number === body.numeroIdentificadorDossieCambio);
    // Unlike the reason above, an earlier dossier that can't be found is refused, since there
    // would be nothing to repeat.
    if (!found) throw refuse(404, 'Remessa não encontrada');
    const { complement, swift, clearing } = found;
    return { textoComplementoDossie: complement, textoCodigoSwift: swift, textoCodigoCompensacao: clearing };
  }),
];

/**
 * Leads to the same first screen that `toRemittances` puts at the bottom of the stack.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Câmbio e exterior',
    place: 10,
    text: 'Central de câmbio',
    description: 'Enviar e receber dinheiro do exterior',
    screen: 'ExchangeHome',
    kinds: ['PF', 'PJ'],
    movesMoney: true,
  },
];
