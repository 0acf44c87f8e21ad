/*
 * Plays the bank's side of the game for the sandbox. Progress isn't stored: requests count it
 * afresh from the customer's account entries or club membership, while acceptance, redeemed
 * rewards and queues are kept in a record per customer. A task serves as both a mission and its
 * reward, under the same code, so reaching its total unlocks the reward. Redeeming adds the task's
 * points to the customer's balance.
 */
import { DateUtil } from '@/core/date';
import { type Answer, answer, type Bank, type Customer, drawTextPdf, HOSTS, type MenuEntry, refuse } from '@/sandbox';
import { clubOf } from '../club/sandbox';
import * as operations from './operations';
import { isAhead } from './seasons';

const DAYS = 30;
const TERMS = '/qor-rcp-trilhon/api/v1/gamificacaomotor/termos';

interface Visited {
  customer: Customer;
  bank: Bank;
}

/** How often the customer has done something recently. */
const countOf = ({ customer, bank }: Visited, what: RegExp) =>
  customer.accounts
    .flatMap(({ entries }) => entries)
    .filter(({ date, amount, description }) => {
      // Outgoing entries have negative amounts, so a Pix that the customer receives doesn't count.
      // The date must be later than 30 days before the bank's clock, so progress can fall again as
      // entries age.
      return amount < 0 && what.test(description) && date > DateUtil.addDays(bank.clock.now(), -DAYS);
    }).length;

interface Task {
  code: number;
  game: string;
  name: string;
  kind: string;
  total: number;
  points: number;
  count(visit: Visited): number;
}

const purchases = (visit: Visited) => countOf(visit, /^Compra/);
const transfers = (visit: Visited) => countOf(visit, /^Pix/);
const memberships = ({ customer }: Visited) => (clubOf(customer).now ? 1 : 0);
// biome-ignore format: one mission a line
const tasks: Task[] = [
  { code: 1, game: '0011', name: 'Envie 3 Pix', kind: 'PIX', total: 3, points: 300, count: transfers },
  { code: 2, game: '0011', name: 'Faça uma compra no débito', kind: 'COMPRA', total: 1, points: 200, count: purchases },
  { code: 3, game: '0012', name: 'Envie 20 Pix', kind: 'PIX', total: 20, points: 900, count: transfers },
  { code: 4, game: '0012', name: 'Entre no clube de benefícios', kind: 'CLUBE', total: 1, points: 500, count: memberships },
  { code: 5, game: '0021', name: 'Faça 10 compras no débito', kind: 'COMPRA', total: 10, points: 600, count: purchases },
];

const groups: operations.Group[] = [
  {
    listaJogo: [
      { codigoJogo: '0011', nomeJogo: 'Primeiros passos' },
      { codigoJogo: '0012', nomeJogo: 'Ritmo de viagem' },
      { codigoJogo: '0013', nomeJogo: 'Grande chegada', indicadorFilaEspera: 'S' },
    ],
  },
  { listaJogo: [{ codigoJogo: '0021', nomeJogo: 'Compras do mês' }] },
];

/**
 * The handlers change the returned object in place, so they rely on getting the same one at each
 * call for a customer. The sets are made inside the callback, so that customers don't share them.
 */
const playerOf = (customer: Customer) =>
  customer.records('missions game', () => ({ hasAccepted: false, redeemed: new Set<number>(), queues: new Set<number>() }));

const stateOf = (visit: Visited, task: Task) => {
  // Comes first because progress can drop below the total after redeeming, and a redeemed reward
  // must not turn locked or unlocked again.
  if (playerOf(visit.customer).redeemed.has(task.code)) return 'RESGATADO';
  // Task 1 has a total of 3: after 2 Pix its reward is BLOQUEADO, after 3 or more DESBLOQUEADO.
  return task.count(visit) >= task.total ? 'DESBLOQUEADO' : 'BLOQUEADO';
};

/** A season that hasn't started has no missions or rewards. */
function tasksOf({ codigoJogo }: { codigoJogo: string }): Task[] {
  const season = groups.flatMap(({ listaJogo = [] }) => listaJogo).find((each) => each.codigoJogo === codigoJogo);
  // An unknown code is refused in the same way as a season with a waiting list, such as 0013. The
  // app shows this error code as a game that hasn't started.
  if (!season || isAhead(season)) throw refuse(422, 'Jogo não iniciado', { errorCode: operations.NO_GAME_ERROR_CODE });
  return tasks.filter(({ game }) => game === codigoJogo);
}

export const answers: Answer[] = [
  answer(operations.getUseTerms, ({ customer }) => ({
    indicadorAceiteTermos: playerOf(customer).hasAccepted ? 'S' : 'N',
    textoLinkTermosUso: `https://${HOSTS.DRAXEL_SERVER}${TERMS}`,
  })),
  answer(operations.postUseTerms, ({ customer }) => {
    playerOf(customer).hasAccepted = true;
    return {};
  }),
  answer(operations.getSeasonsGroup, () => ({ listaGrupo: groups })),
  answer(operations.findMissions, (visit) => ({
    listaMissao: tasksOf(visit.body).map((task) => ({
      codigoMissao: task.code,
      nomeMissao: task.name,
      textoTipoMissao: task.kind,
      quantidadeFeita: Math.min(task.count(visit), task.total),
      quantidadeTotal: task.total,
    })),
  })),
  answer(operations.findRewards, (visit) => ({
    listaRecompensa: tasksOf(visit.body).map((task) => ({
      codigoRecompensa: task.code,
      nomeRecompensa: `${task.points} pontos Pontara`,
      textoEstadoRecompensa: stateOf(visit, task),
    })),
  })),
  answer(operations.redeemReward, (visit) => {
    const task = tasks.find(({ code }) => code === visit.body.codigoRecompensa);
    // The state must be read before the reward is recorded: a second request then finds RESGATADO
    // and is refused, so the points are added once.
    if (!task || stateOf(visit, task) !== 'DESBLOQUEADO') throw refuse(422, 'Esta recompensa não está liberada');
    playerOf(visit.customer).redeemed.add(task.code);
    visit.customer.points += task.points;
    // This is the new balance, not the size of the reward: 1000 points and a reward of 300 give
    // 1300.
    return { quantidadePonto: visit.customer.points };
  }),
  answer(operations.postRegisterInterest, ({ customer, body }) => {
    const { queues } = playerOf(customer);
    // The queues hold numbers because the app parses the code before sending it: 0013 arrives as
    // 13.
    if (queues.has(body.codigoJogo)) throw refuse(422, 'Você já está na fila', { errorCode: '010' });
    queues.add(body.codigoJogo);
    return {};
  }),
  answer(operations.acceptInvitation, () => ({})),
  {
    operation: { method: 'GET', path: TERMS },
    forAnyone: true,
    give: () => drawTextPdf('Termos de uso do Trilhon', ['Documento de exemplo do banco de testes.']),
  },
];

export const menu: MenuEntry[] = [
  {
    group: 'Shopping Kov',
    place: 7,
    text: 'Trilhon',
    description: 'Missões que viram pontos',
    screen: 'MissionsGame',
    kinds: ['PF'],
  },
];
