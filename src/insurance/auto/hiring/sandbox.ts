/*
 * Plays the insurer's part in paying for and hiring car insurance. It offers instalments and cards
 * for a quote, then both ways of paying end in the same function, which checks the quote, issues
 * the policy and decides about an inspection. The quote must have gone through the earlier steps,
 * as its chassis and former insurance are required. Conditions and inspection places are served
 * from fixed data.
 */
import { shift } from '@/core/date/shift';
import { ANY, type Answer, answer, type Bank, type Customer, HOSTS, offeredCards, type Payer, reais, refuse } from '@/sandbox';
import { endingPolicyOf, issuePolicy, startCover, storedDocument, typedCard } from '../../policies/sandbox';
import { AUTO_PLANS, CARD_LISTS, GLASS_DEDUCTIBLE, INSPECTION_PLACES, listed, NOT_INCLUDED } from '../catalogue/sandbox';
import * as auto from '../operations';
import {
  carOf,
  deductibleOf,
  findQuote,
  GLASS,
  HARM_TO_OTHERS,
  instalmentsOf,
  isExpired,
  premiumOf,
  QUOTED,
  VERSION,
} from '../quotes/sandbox';
import { type Hired, PAYMENT_CODES, type QuoteKey } from '../records';

/**
 * Used twice below, as the end of the address in the help texts and as the key of the stored
 * document, so that the address leads to it.
 */
const CONDITIONS = 'condicoes-gerais-auto/2031/condicoes-gerais-auto.pdf';

/** After this many days, the customer has been at the inspection with the car. */
const DAYS_TO_INSPECT = 2;

/**
 * The checks come first, so a refused request issues no policy. The payer is passed in because a
 * card and an account are described differently.
 */
function hire(
  bank: Bank,
  customer: Customer,
  body: QuoteKey & { codigoPagamento: number; quantidadeParcelaSelecionado: number },
  payer: Payer,
): Hired {
  const quote = findQuote(bank, customer, body);
  if (isExpired(bank, quote))
    throw refuse(422, 'Esta cotação não vale mais', { providencia: 'Faça uma nova. Leva poucos minutos.' });
  if (!quote.chassis) throw refuse(422, 'Informe o número do chassi');
  if (!quote.former) throw refuse(422, 'Informe o seguro anterior');
  // The price isn't taken from the request. It's calculated again from the quote, and the request
  // just selects one of the resulting instalments by payment code and number.
  const instalment = instalmentsOf(premiumOf(bank, quote)).find(
    (each) => each.codigoTipoPagamento === body.codigoPagamento && each.codigoParcela === body.quantidadeParcelaSelecionado,
  );
  if (!instalment) throw refuse(422, 'Parcelamento inválido');
  const { name, age, value } = carOf(bank, quote);
  const plan = AUTO_PLANS[quote.plan];
  // The chassis identifies the insured car, both for finding an earlier policy and for issuing the
  // new one.
  const insured = { group: 'auto', insures: [quote.chassis] };
  // Looked up before the new policy is issued, since that one insures the same chassis.
  const isInsured = endingPolicyOf(bank, customer, insured) !== undefined;
  // A three-year-old car without a policy here needs an inspection if the former insurance was for
  // another vehicle. If it was for the same one ('S'), or if the car's age is 0, none is needed.
  const needsInspection = age > 0 && !isInsured && quote.former.indicadorMesmoVeiculo !== 'S';
  // While the policy awaits the inspection, its cover hasn't begun. Glass cover and assistances
  // are left out if the plan doesn't include them. Four instalments of 250 become four premiums of
  // 250.
  const policy = issuePolicy(bank, customer, {
    ...insured,
    quote,
    awaits: needsInspection ? 'vistoria' : undefined,
    plan: `${plan.name.replace('Auto ', '')} ${name}`,
    coverages: [
      { name: 'Colisão, incêndio e roubo', amount: value, deductible: deductibleOf(bank, quote), isForAll: true },
      ...HARM_TO_OTHERS.map((name) => ({ name, amount: plan.harm })),
      ...(plan.glass ? [{ name: GLASS, amount: plan.glass, deductible: GLASS_DEDUCTIBLE }] : []),
    ],
    assistances: [
      ['Guincho', plan.rescue],
      ['Carro reserva', plan.spare],
    ].flatMap(([name, terms]) => (terms === NOT_INCLUDED ? [] : `${name}: ${terms}`)),
    premiums: Array(instalment.codigoParcela).fill(instalment.amount),
    payer,
    contact: quote.contact,
  });
  // The sandbox's clock starts the cover later: for a policy issued on the 10th, the inspection
  // counts as passed on the 12th.
  if (needsInspection)
    bank.clock.at(shift(bank.clock.now(), DAYS_TO_INSPECT, 'd'), () => startCover(bank, policy, 'Vistoria aprovada'));
  // The app reads this flag to decide whether to show the inspection places, so it must follow the
  // same condition as the policy's waiting state.
  return { numeroProposta: policy.id, indicadorVistoria: needsInspection ? 'S' : 'N' };
}

export const answers: Answer[] = [
  answer(auto.formOfPaymentConsultRequest, ({ body, bank, customer }) => {
    // A single payment of 900 is sent as a down payment of 900 with an instalment value of 0. For
    // three payments of 300, both values are 300.
    const quote = findQuote(bank, customer, body);
    return {
      dadosVeiculo: { textoVeiculo: carOf(bank, quote).name },
      listaFormaPagamento: {
        listaParcelas: instalmentsOf(premiumOf(bank, quote)).map(({ amount, interest, ...each }) => ({
          ...each,
          valorParcela: each.codigoParcela > 1 ? reais(amount) : 0,
          valorEntradaPremio: reais(amount),
          valorJuro: interest,
        })),
      },
    };
  }),
  answer(
    auto.listPlasticRequest,
    ({ customer, bank }) => ({
      listaPlasticos: offeredCards({ bank, customer }).map(({ brand, number, holder }) => ({
        textoNomeOperadoraCartao: brand,
        numeroPlastico: number,
        codigoTipoCartao: ['VISA', 'MASTERCARD', 'ELO', 'AMEX'].indexOf(brand) + 1,
        nomePersonalizadoPortador: holder.name.toUpperCase(),
        numeroMesValidadeCartaoCredito: 12,
        numeroAnoValidadeCartaoCredito: bank.clock.now().getFullYear() + 4,
        codigoAdministradorCartao: 1,
      })),
    }),
    { fields: { ...QUOTED, codigoVersao: VERSION, codigoCobranca: 8 } },
  ),
  answer(auto.listarItensParametroSeguridadeRequest, ({ body }) => ({
    matrizRegistro: listed(CARD_LISTS[body.codigoTipoParametro] ?? [], 'matrizCodigoItem', 'matrizTextoDescricaoItem'),
  })),
  // The insurer's help texts have a short maximum length, so long addresses are split.
  answer(
    auto.listMessageHelp,
    () => ({
      listaAjuda: [
        { listaTextoLinha: [`https://${HOSTS.DRAXEL_SERVER}`, '/documentos/tervida/'] },
        { listaTextoLinha: [CONDITIONS] },
      ],
    }),
    { fields: { nomeMapa: 'SVLMACNG' } },
  ),

  answer(
    auto.sendPlastic,
    ({ body, bank, customer }) => hire(bank, customer, body, typedCard(customer, body.numeroCartaoCredito)),
    {
      fields: {
        ...QUOTED,
        codigoPagamento: PAYMENT_CODES.card,
        codigoTipoCartaoCredito: ANY,
        nomeTitularCartaoCredito: ANY,
        numeroAnoValidadeCartaoCredito: ANY,
        numeroMesValidadeCartaoCredito: ANY,
        codigoIdentificadorAdmCartao: ANY,
        indicadorEfetivacaoPendenciaBonus: 'N',
      },
    },
  ),
  answer(
    auto.includeChooseDebitDayRequest,
    ({ body, bank, customer, account }) => {
      // The request carries the day twice. After this check either could be used, and the first
      // becomes the payer's day.
      if (body.diaDebito !== body.diaPreferencial) throw refuse(422, 'Dia de débito inválido');
      return hire(bank, customer, body, { account, day: body.diaDebito });
    },
    { fields: { ...QUOTED, codigoPagamento: PAYMENT_CODES.account, indicadorEfetivacaoPendenciaBonus: 'N' } },
  ),
  answer(auto.listInspectionPlaces, () => ({
    listaPosto: INSPECTION_PLACES.map(([nomePosto, textoEndereco, textoTelefone]) => ({
      nomePosto,
      textoEndereco,
      textoTelefone,
      textoHorario: 'Segunda a sexta, das 8h às 18h',
    })),
  })),

  storedDocument(CONDITIONS, 'Condições gerais: seguro auto', [
    'O seguro vale por um ano, em todo o território nacional.',
    'Um carro usado passa por vistoria, a não ser que já tivesse seguro. A cobertura começa depois dela.',
    'A franquia é descontada de cada indenização, menos quando a perda é total.',
    ...AUTO_PLANS.map(({ name, deductible }) => `${name}: franquia de ${deductible}% do valor do carro.`),
  ]),
];
