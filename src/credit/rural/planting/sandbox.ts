/*
 * Plays the bank's part for soil, seed and planting calendar, with everything kept on the
 * proposal. Saving the soil stores the planting month and discards dates entered before. The
 * calendar is then calculated from that month and the item's harvest months, until the customer
 * saves dates of their own.
 */
import { DateUtil } from '@/core/date';
import { flag, upperFirst } from '@/core/text';
import { answer, refuse, wireDay } from '@/sandbox';
import { ProposalState } from '../codes';
import { unitOf } from '../register/items/sandbox';
import { findProposal, type KeptProposal } from '../register/sandbox';
import { DONE } from '../sandbox';
import * as planting from './operations';

/**
 * The code of the first entry in `soils`, so that entry has to stay first.
 */
const SANDY = 1;
const soils = ['Tipo 1, arenoso', 'Tipo 2, textura média', 'Tipo 3, argiloso'];
const cycles = ['Precoce', 'Médio', 'Tardio'];
const climates = ['Sequeiro', 'Irrigado'];

/**
 * Codes start at 1, so the 0 reported for a soil not yet chosen matches no option.
 */
const coded = (texts: string[]) => texts.map((textoDescricao, place) => ({ code: place + 1, textoDescricao }));

/** Each month is a planting period. On sandy soil, the last month is too dry. */
function monthsFor({ item }: KeptProposal, soil?: number): number[] {
  const [first, last] = item.planting ?? [1, 12];
  // Adding 12 lets a season run past December. From 10 to 2, the count is (2 - 10 + 12) % 12 + 1 =
  // 5, giving months 10, 11, 12, 1 and 2; sandy soil loses month 2.
  const count = ((last - first + 12) % 12) + 1;
  const months = Array.from({ length: count }, (_, passed) => ((first - 1 + passed) % 12) + 1);
  return soil === SANDY ? months.slice(0, -1) : months;
}

/** The next dates of these months, from the first to the last day. */
function daysOf(after: Date, [first, last]: [number, number]): [string, string] {
  // `first` counts from 1 and `getMonth` from 0. A month that has already begun moves to next
  // year: in October, 10 gives next year but 11 still gives this one.
  const year = after.getFullYear() + (first - 1 > after.getMonth() ? 0 : 1);
  // Day 0 is the last day of the month before. As `last` counts from 1, a value of 2 gives the end
  // of February, in the following year if the range passes December.
  const end = new Date(last < first ? year + 1 : year, last, 0);
  return [wireDay(new Date(year, first - 1, 1)), wireDay(end)];
}

function datesOf(proposal: KeptProposal, today: Date): planting.PlantingDates {
  const { item, plantingMonth } = proposal;
  const [dataInicioPlantio, dataFimPlantio] = daysOf(
    today,
    plantingMonth ? [plantingMonth, plantingMonth] : (item.planting ?? [1, 1]),
  );
  // Searches from the end of planting, not from today, so the harvest falls after it. Planting in
  // October with harvest months 2 to 3 gives February to March of the next year.
  const [dataInicioColheita, dataFimColheita] = daysOf(DateUtil.newDate(dataFimPlantio), item.harvest ?? [1, 1]);
  return { dataInicioPlantio, dataFimPlantio, dataInicioColheita, dataFimColheita };
}

export const answers = [
  answer(planting.requestConsultSoilAndSeed, ({ bank, customer, body }) => ({
    codigoTipoSolo: 0,
    ...findProposal(bank, customer, body.numeroProposta).soil,
  })),
  answer(planting.requestListSoilsAndCycles, () => ({
    listaTipoSolo: coded(soils).map(({ code, textoDescricao }) => ({ codigoTipoSolo: code, textoDescricao })),
    listaCicloCultivo: coded(cycles).map(({ code, textoDescricao }) => ({
      codigoCicloCultivoKovara: code,
      codigoCicloCultivoBancoCentralBrasil: 10 * code,
      textoDescricao,
    })),
  })),
  answer(planting.requestListClimates, () => ({
    listaClima: coded(climates).map(({ code, textoDescricao }) => ({ codigoClima: code, textoDescricao })),
  })),
  answer(planting.requestListPlantingPeriods, ({ bank, customer, body }) => ({
    listaPeriodoPlantio: monthsFor(findProposal(bank, customer, body.numeroProposta), body.codigoTipoSolo).map((month) => ({
      codigoPeriodoPlantio: month,
      textoDescricao: upperFirst(DateUtil.convertNumberToMonthName(month - 1)),
    })),
  })),
  answer(planting.requestEditSoilAndSeed, ({ bank, customer, body }) => {
    // What remains in `soil` is the soil type and both cycle codes. The climate is accepted but
    // not kept.
    const { numeroProposta, codigoClima: _, codigoPeriodoPlantio, ...soil } = body;
    const proposal = findProposal(bank, customer, numeroProposta, ProposalState.FILLING_IN);
    // Recalculates the months on offer for the soil being saved, so a period listed for another
    // soil can be refused.
    if (!monthsFor(proposal, soil.codigoTipoSolo).includes(codigoPeriodoPlantio))
      throw refuse(422, 'O zoneamento não indica este período para o seu solo');
    // Clearing `planting` matters: dates saved earlier would otherwise hide those of the new
    // month.
    Object.assign(proposal, { soil, plantingMonth: codigoPeriodoPlantio, planting: undefined });
    return DONE;
  }),
  answer(planting.requestPlantingCalendar, ({ bank, customer, body }) => {
    const proposal = findProposal(bank, customer, body.numeroProposta);
    const { item, size } = proposal;
    // The dates come last, and saved ones take precedence over calculated ones.
    return {
      indicadorExibirData: flag(item.planting !== undefined),
      nomeItem: item.name,
      valorAreaQuantidadeItem: size,
      nomeUnidadeMedida: unitOf(item),
      indicadorExibirDataPlantio: flag(true),
      indicadorExibirDataColheita: flag(true),
      indicadorExibirIntervaloData: flag(true),
      ...(proposal.planting ?? datesOf(proposal, bank.clock.now())),
    };
  }),
  answer(planting.requestEditPlantingCalendar, ({ bank, customer, body: { numeroProposta, ...dates } }) => {
    findProposal(bank, customer, numeroProposta, ProposalState.FILLING_IN).planting = dates;
    return DONE;
  }),
];
