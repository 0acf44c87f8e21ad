import { DateUtil } from '@/core/date';
import { answer, type Bank, type Customer, type MenuEntry, refuse } from '@/sandbox';
import { wireDay } from '../lines/sandbox';
import { flag } from '../shared/format';
import { ProposalState as State } from './codes';
import * as agro from './operations';
import type { ListedProposal } from './records';
import { findItem, items, unitOf } from './register/items/sandbox';
import {
  addProposal,
  costOf,
  findOperation,
  findProposal,
  type KeptOperation,
  type KeptProposal,
  moveTo,
  ruralCreditOf,
} from './register/sandbox';

/** How the rural system says that a change is made. */
export const DONE = { info: 'Operação realizada com sucesso.' };

const listed = ({ number, item, state }: KeptProposal): ListedProposal => ({
  numeroProposta: number,
  numeroUnicoOperacao: number,
  textoDescricaoItem: item.name,
  indicadorPecuaria: flag(item.isLivestock),
  codigoEstadoProposta: state,
  indicadorExclusaoProposta: flag(state < State.IN_ANALYSIS),
});
const asProposal = (operation: KeptOperation): KeptProposal => ({
  ...operation,
  state: State.CONTRACTED,
  expectedYield: operation.item.yields[0],
  history: [{ state: State.CONTRACTED, date: operation.contractedOn }],
});

function track(bank: Bank, customer: Customer, number: number): KeptProposal {
  const { operations } = ruralCreditOf(bank, customer);
  const isSigned = operations.some((operation) => operation.number === Number(number));
  return isSigned ? asProposal(findOperation(bank, customer, number)) : findProposal(bank, customer, number);
}

/** Whom the bank lends more to needs somebody who answers for the debt. */
const MOST_WITHOUT_GUARANTOR = 50_000_000;

export const answers = [
  answer(agro.requestClientIsHabilited, ({ customer }) => ({
    response: { indicadorHabilitacaoAcolhimentoProposta: flag(customer.isFarmer) },
  })),
  answer(agro.requestLoansList, ({ bank, customer }) => {
    const { proposals, operations } = ruralCreditOf(bank, customer);
    return { response: { listaOcorrenciaOperacao: [...proposals, ...operations.map(asProposal)].map(listed) } };
  }),
  answer(agro.requestTracking, ({ bank, customer, body }) => {
    const proposal = track(bank, customer, body.numeroUnicoOperacao);
    const listaHistorico = proposal.history.map(({ state, date }) => ({ codigoEstadoProposta: state, data: wireDay(date) }));
    return { response: { ...listed(proposal), textoMotivo: proposal.reason, listaHistorico } };
  }),
  answer(agro.requestConsultProposal, ({ bank, customer, body }) => {
    const { number, item, size } = findProposal(bank, customer, body.numeroProposta);
    return {
      numeroProposta: number,
      codigoItem: item.code,
      codigoSequencialEmpreendimento: 1,
      textoDescricaoItem: item.name,
      indicadorPecuaria: flag(item.isLivestock),
      quantidadeAreaUnidade: size,
    };
  }),
  answer(agro.requestRemoveProposal, ({ bank, customer, body }) => {
    const proposal = findProposal(bank, customer, body.numeroProposta, State.FILLING_IN, State.AWAITING_DOCUMENTS);
    const { proposals } = ruralCreditOf(bank, customer);
    proposals.splice(proposals.indexOf(proposal), 1);
    return DONE;
  }),
  answer(agro.requestConcludeProposal, ({ bank, customer, body }) => {
    moveTo(bank, findProposal(bank, customer, body.numeroProposta, State.FILLING_IN), State.AWAITING_DOCUMENTS);
    return DONE;
  }),
  answer(agro.requestListBankableItems, ({ body }) => ({
    listaItem: items
      .filter(({ isLivestock }) => flag(isLivestock) === body.indicadorPecuaria)
      .flatMap((item) =>
        item.yields.map((expected) => ({
          codigoItem: item.code,
          codigoSequencialEmpreendimento: 1,
          textoDescricaoItem: item.name,
          indicadorPecuaria: flag(item.isLivestock),
          nomeUnidadeMedida: unitOf(item),
          quantidadeProdutividadeAgropecuario: expected,
          nomeUnidadeProdutividade: item.yieldUnit,
        })),
      ),
  })),
  answer(agro.requestConsultBankableVenture, ({ body }) => ({
    dados: { indicadorEmpreendimentoZonaAgricola: findItem(body.codigoItemFinanciavel).isZoned ? 1 : 0 },
  })),
  answer(agro.requestSaveProposal, ({ bank, customer, body }) => {
    if (!customer.isFarmer) throw refuse(422, 'Procure sua agência para pedir crédito rural');
    if (!(body.quantidadeAreaUnidade > 0)) throw refuse(422, 'Informe quanto você quer financiar');
    const { number } = addProposal(bank, customer, {
      item: findItem(body.codigoItem),
      size: body.quantidadeAreaUnidade,
      expectedYield: body.quantidadeProdutividadeAgropecuario,
    });
    return { response: { numeroProposta: number } };
  }),
  answer(
    agro.requestConsultSoilAndSeed,
    ({ bank, customer, body }) => findProposal(bank, customer, body.numeroProposta).soil ?? { codigoTipoSolo: 0 },
  ),
  answer(agro.requestPlantingCalendar, ({ bank, customer, body }) => {
    const { item, size, planting } = findProposal(bank, customer, body.numeroProposta);
    const [dataInicioPlantio, dataFimPlantio] = daysOf(bank.clock.now(), item.planting);
    const [dataInicioColheita, dataFimColheita] = daysOf(DateUtil.convertDate(dataFimPlantio, '.'), item.harvest);
    return {
      response: {
        indicadorExibirData: flag(item.planting !== undefined),
        nomeItem: item.name,
        valorAreaQuantidadeItem: size,
        nomeUnidadeMedida: unitOf(item),
        indicadorExibirDataPlantio: flag(true),
        indicadorExibirDataColheita: flag(true),
        indicadorExibirIntervaloData: flag(true),
        ...{ dataInicioPlantio, dataFimPlantio, dataInicioColheita, dataFimColheita },
        ...planting,
      },
    };
  }),
  answer(agro.requestEditPlantingCalendar, ({ bank, customer, body: { numeroProposta, ...planting } }) => {
    findProposal(bank, customer, numeroProposta, State.FILLING_IN).planting = planting;
    return DONE;
  }),
  answer(agro.requestCheckGuarantorNeeded, ({ bank, customer, body }) => ({
    response: {
      indicadorNecessidadeGarantiaPessoal: flag(
        costOf(findProposal(bank, customer, body.numeroProposta)) > MOST_WITHOUT_GUARANTOR,
      ),
    },
  })),
];

/** The next time that these months come, from the first day to the last. */
function daysOf(after: Date, [first, last]: [number, number] = [1, 1]): [string, string] {
  const year = after.getFullYear() + (first - 1 > after.getMonth() ? 0 : 1);
  const end = new Date(last < first ? year + 1 : year, last, 0);
  return [wireDay(new Date(year, first - 1, 1)), wireDay(end)];
}

export const menu: MenuEntry[] = [
  {
    group: 'Agronegócio',
    place: 10,
    text: 'Custeio agropecuário',
    description: 'Pedir crédito e acompanhar propostas',
    screen: 'ProposalListScene',
  },
];
