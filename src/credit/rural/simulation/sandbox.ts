/*
 * Plays the bank's side of the credit simulation in the sandbox. The first answers supply
 * purposes, land, states and towns; the suggestion then offers credit lines with their limits, and
 * both the simulation and the application check the chosen conditions through the same function.
 * An application also becomes a proposal in the rural register, where a proposal under analysis or
 * approved blocks the next one. Amounts are cents inside and reais in the answers.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { addresses, STATE_NAMES } from '@/journeys/address/sandbox';
import {
  ANY,
  answer,
  cents,
  checkArrears,
  contactTextsOf,
  type MenuEntry,
  quote,
  reais,
  refuse,
  wireDay,
  yearlyRateOf,
} from '@/sandbox';
import { ProposalState } from '../codes';
import { findItem, type Item, items } from '../register/items/sandbox';
import { propertiesOf } from '../register/land/sandbox';
import { addProposal, analyse, ruralCreditOf } from '../register/sandbox';
import * as simulation from './operations';

/**
 * This one code separates the purpose for vegetable gardens from the one for other crops, so the
 * item is listed under the former and not under the latter.
 */
const VEGETABLES = 104;
/**
 * The position in this list plus one is the code of the purpose, so a new purpose belongs at the
 * end if the existing codes are to stay the same.
 */
const destinations: [name: string, fits: (item: Item) => boolean][] = [
  ['Custeio de lavoura', ({ code, isLivestock }) => !isLivestock && code !== VEGETABLES],
  ['Custeio de horta', ({ code }) => code === VEGETABLES],
  ['Custeio de rebanho', ({ isLivestock }) => Boolean(isLivestock)],
];
/**
 * The codes are 1 and 2 for livestock and for crops alike, so a code has a meaning only together
 * with its item: 2 is "Vou comprar os animais" for one and "Já plantei" for the other.
 */
const statesOf = ({ isLivestock }: Item) =>
  (isLivestock ? ['Já tenho os animais', 'Vou comprar os animais'] : ['Ainda vou plantar', 'Já plantei']).map((text, place) => ({
    codigoEstadoObjeto: place + 1,
    textoEstadoObjeto: text,
  }));

/**
 * Numbered by position as well: "Aval" has code 2.
 */
const GUARANTEES = ['Penhor da safra ou do rebanho', 'Aval', 'Hipoteca do imóvel'];

/** `most` is in cents, `monthlyRate` in per cent. */
const lines = [
  { code: 11, name: 'Custeio com recursos controlados', monthlyRate: 0.64, most: 60_000_000 },
  { code: 12, name: 'Custeio com recursos livres', monthlyRate: 1.08, most: 300_000_000 },
];
/** `every` is the number of months between two instalments, `most` the maximum number of instalments. */
const periodicities = [
  { code: 1, name: 'Parcela única', every: 12, most: 1 },
  { code: 2, name: 'Semestral', every: 6, most: 6 },
  { code: 3, name: 'Anual', every: 12, most: 3 },
];
/**
 * Every month has a day 28, so an instalment on a base day up to this one never falls on a day
 * that doesn't exist.
 */
const LAST_BASE_DAY = 28;

/**
 * `extra` adds instalments to the maximum, except where only one is possible. Half-yearly payment
 * allows up to 6 + 2 = 8 with interest paid during the grace period and 6 without; a single
 * instalment stays at 1 in both cases.
 */
function termsFrom(today: Date, { every, most }: (typeof periodicities)[number], extra: number): simulation.ChargeTerms {
  // The first instalment is due one full period from today at the earliest: on 10 January 2027
  // with 12 months, that is 10 January 2028.
  const first = shift(today, every, 'M');
  // A day after the 28th is moved back to it, so that the earliest date respects the maximum base
  // day given below.
  first.setDate(Math.min(first.getDate(), LAST_BASE_DAY));
  return {
    quantidadeMinimaParcelaReposicao: 1,
    quantidadeMaximaParcelaReposicao: most > 1 ? most + extra : 1,
    diaBaseMinimo: 1,
    diaBaseMaximo: LAST_BASE_DAY,
    dataMinimaPrimeiraParcela: wireDay(first),
    dataMaximaPrimeiraParcela: wireDay(shift(first, 3, 'M')),
  };
}

/**
 * Both the simulation and the application read their conditions here, so an amount refused by one
 * is refused by the other. It throws for an unknown line or periodicity and for an amount outside
 * the line's limit.
 */
function termsOf(body: simulation.ChosenConditions) {
  const line = lines.find(({ code }) => code === body.codigoLinhaCredito);
  const periodicity = periodicities.find(({ code }) => code === body.codigoPeriodicidadeReposicao);
  const amount = cents(body.valorFinanciado);
  if (!line || !periodicity || !(amount > 0) || amount > line.most) throw refuse(422, 'Reveja as condições do crédito');
  // This has the shape that a proposal keeps as its loan, and its fields are also spread into the
  // quote.
  const loan = {
    count: body.quantidadeParcelaReposicao,
    monthlyRate: line.monthlyRate,
    every: periodicity.every,
    paysGrace: body.indicadorPagamentoEncargoCarencia === 'S',
  };
  return { amount, loan, firstDue: DateUtil.newDate(body.dataPrimeiraParcela) };
}

/** The code of a municipality starts with that of its state. */
const stateOf = ({ codigoMunicipio }: { codigoMunicipio: number }) => Math.trunc(codigoMunicipio / 100_000);

export const answers = [
  answer(simulation.requestFinancingObjects, ({ bank, customer }) => {
    checkArrears(customer, bank.clock.now());
    const destinacoes = destinations.map(([textoDescricaoDestinacaoCredito, fits], place) => ({
      codigoDestinacaoCredito: place + 1,
      textoDescricaoDestinacaoCredito,
      empreendimentosFinanciaveis: items.filter(fits).map((item) => ({
        codigoItemFinanciavel: item.code,
        numeroSequencialEmpreendimento: 1,
        textoDescricaoItem: item.name,
        estadosObjeto: statesOf(item),
      })),
    }));
    const especiesGarantia = GUARANTEES.map((name, place) => ({ codigoEspecieGarantia: place + 1, nomeEspecieGarantia: name }));
    return { destinacoes, especiesGarantia };
  }),
  answer(simulation.requestPropertyLocation, ({ customer }) => ({
    imoveis: propertiesOf(customer).map(({ code, name, city }) => ({
      codigoImovel: code,
      nomeImovel: name,
      codigoMunicipioIBGE: city.ibge,
      codigoMunicipioKov: city.kov,
      nomeMunicipio: city.name,
    })),
  })),
  answer(simulation.requestFederativeUnits, () => {
    // The map is keyed by the state's code, so a state with many addresses is listed once. A
    // municipality 5200123 belongs to state 52.
    const states = new Map(addresses.map((address) => [stateOf(address), STATE_NAMES[address.siglaUf]]));
    const unidadesFederativas = [...states].map(([codigoUnidadeFederativa, nomeUnidadeFederativa]) => ({
      codigoUnidadeFederativa,
      nomeUnidadeFederativa,
    }));
    return { unidadesFederativas };
  }),
  answer(simulation.requestCities, ({ body }) => {
    const here = addresses.filter((address) => stateOf(address) === body.codigoUnidadeFederativa);
    // Several addresses can share a municipality; the map leaves one entry for each code.
    const cities = new Map(here.map(({ codigoMunicipio, textoMunicipioEndereco }) => [codigoMunicipio, textoMunicipioEndereco]));
    // The second code is the remainder after the state's digits and one more are cut off: 5200123
    // gives 123, without leading zeros.
    const municipios = [...cities].map(([code, name]) => ({
      codigoMunicipioIBGE: code,
      codigoMunicipioKov: code % 10_000,
      nomeMunicipio: name,
    }));
    return { municipios };
  }),
  answer(
    simulation.requestSuggestionCredit,
    ({ bank, body }) => {
      // Items that need the public crop insurance can't be financed here, because it isn't sold here.
      if (findItem(body.codigoItemFinanciavel).needsProagro) return { nenhumaLinhaDisponivel: true };
      const today = bank.clock.now();
      const linhasCredito = lines.map(({ code, name, monthlyRate, most }) => ({
        codigoLinhaCredito: code,
        nomeLinhaCredito: name,
        percentualJuroAnual: yearlyRateOf(monthlyRate),
        valorMaximoFinanciavel: reais(most),
        condicaoPeriodicidade: periodicities.map((periodicity) => ({
          codigoPeriodicidadeReposicao: periodicity.code,
          nomePeriodicidadeReposicao: periodicity.name,
          condicoesEncargoComCarencia: termsFrom(today, periodicity, 2),
          condicoesEncargoSemCarencia: termsFrom(today, periodicity, 0),
        })),
      }));
      return { nenhumaLinhaDisponivel: false, linhasCredito };
    },
    {
      fields: {
        codigoDestinacaoCredito: ANY,
        numeroSequencialEmpreendimento: ANY,
        codigoEspecieGarantia: ANY,
        codigoMunicipioIBGE: ANY,
        codigoMunicipioKov: ANY,
      },
    },
  ),
  answer(simulation.requestSimulationCredit, ({ bank, body }) => {
    const { amount, loan, firstDue } = termsOf(body);
    // The quote may have no interest for the grace period, which is then reported as 0. The last
    // element of `dues` gives the date of the last instalment.
    const { instalment, grace, total, dues } = quote({ amount, ...loan, firstDue }, bank.clock.now());
    return {
      valorParcela: reais(instalment),
      valorEncargoCarencia: reais(grace?.amount ?? 0),
      valorTotal: reais(total),
      dataUltimaParcela: wireDay(dues[dues.length - 1]),
    };
  }),
  answer(simulation.listPhones, ({ customer }) =>
    contactTextsOf(customer, 'telefone').map((text) => ({
      numeroDDD: text.slice(0, 2),
      numeroTelefone: text.slice(2),
      contatoPreferencial: text === customer.phone,
    })),
  ),
  answer(
    simulation.requestCredit,
    ({ bank, customer, body }) => {
      if (!customer.isFarmer) throw refuse(422, 'Procure sua agência para pedir crédito rural');
      const inAnalysis: number[] = [ProposalState.IN_ANALYSIS, ProposalState.APPROVED];
      // A running application is a normal answer with "S" and no proposal number, not an error. It
      // comes before the conditions are read, so it is reported even if they would be refused, and
      // nothing is added to the register.
      if (ruralCreditOf(bank, customer).proposals.some(({ state }) => inAnalysis.includes(state)))
        return { indicadorSolicitacaoEmAndamento: 'S' as const };
      const { amount: total, loan, firstDue } = termsOf(body);
      const item = findItem(body.codigoItemFinanciavel);
      // Adds up the costs of all phases of the item, which gives the price of one unit in cents.
      const costOfOne = Object.values(item.phases)
        .flat()
        .reduce((sum, cost) => sum + cost, 0);
      // The size follows from the amount. If one unit costs 500,000, then 60,000,000 gives 120
      // units, while 200,000 would round to 0 and is raised to 1.
      const size = Math.max(Math.round(total / costOfOne), 1);
      const proposal = addProposal(bank, customer, { item, size, expectedYield: item.yields[0] });
      // The rounded size times the unit price can differ from the amount asked for, so the budget
      // states the exact total.
      proposal.budget = [{ name: 'Valor financiado', goods: costOfOne, services: 0, total }];
      Object.assign(proposal, { due: firstDue, loan });
      // Comes last, so that the analysis starts with a proposal that already has its budget, due
      // date and loan.
      analyse(bank, customer, proposal, () => undefined);
      return { numeroProposta: proposal.number, indicadorSolicitacaoEmAndamento: 'N' as const };
    },
    { fields: { telefoneContato: ANY } },
  ),
];

/**
 * Opens the first step of `simulationFlow`.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Agronegócio',
    place: 30,
    text: 'Simulação de crédito rural',
    description: 'Linhas para o que você planta ou cria',
    screen: 'FinancingObjectScene',
  },
];
