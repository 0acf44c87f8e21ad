import { optional, useAnswer } from '@/core/query';
import { allRecords, defineRecords } from '@/journeys/lists/records';
import { isRefusedQuestion } from '@/journeys/task/refused';
import * as bank from '../operations';
import type { Title, TitleSystem } from '../records';
import { loadHolder } from '../sale';
import { hasRoom, obstaclesIn, ownAccount } from './redemption';

const keptIn = (system: TitleSystem, titles: Title[] = []) => titles.map((title) => ({ ...title, system }));

const olderTitles = defineRecords<Title, string, number>({
  idOf: ({ numeroProposta }) => String(numeroProposta),
  async loadPage(cpf, ultimoTitulo = 0) {
    const { listaTitulo: records = [] } = await bank.listarTitulosLegado({ cpf, ultimoTitulo });
    return { records, next: records.at(-1)?.numeroProposta };
  },
});

const loadOlder = async () => keptIn('Legado', await allRecords(olderTitles, await loadHolder()));

async function loadNewer() {
  const asked = { codigoParceiro: 1, cpfCnpjCliente: await loadHolder(), tipoPessoa: 1 };
  return keptIn('Vespan', (await bank.listarTitulosVespan(asked)).listaTitulo);
}

/** Fails if one of the systems can't be reached, so that no bond is missing. */
export const loadTitles = async () => (await Promise.all([loadOlder(), loadNewer()])).flat();

/** If only one of the systems can't be reached, there are both an error and the bonds of the other one. */
export function useTitles() {
  const systems = [useAnswer(loadOlder), useAnswer(loadNewer)];
  const titles = systems.flatMap(({ data = [] }) => data).sort((one, other) => other.numeroProposta - one.numeroProposta);
  const isKnown = titles.length > 0 || systems.every(({ data }) => data);
  return {
    data: isKnown ? titles : undefined,
    error: systems.find(({ error }) => error)?.error ?? null,
    refetch: () => Promise.all(systems.map(({ refetch }) => refetch())),
  };
}

const SYSTEMS = {
  Legado: { title: bank.consultarTituloLegado, draws: bank.consultarSorteioLegado },
  Vespan: { title: bank.consultarTituloVespan, draws: bank.consultarSorteioVespan },
};

export const findTitle = ({ numeroProposta: proposal, system }: Pick<Title, 'numeroProposta'> & { system: TitleSystem }) =>
  SYSTEMS[system].title({ proposal });

/**
 * A bond doesn't say what can be done with it, so the checks before each action are asked. If one can't be answered now, the action is
 * offered: it checks again.
 */
async function isPossible<Answer>(check: Promise<Answer>, allows: (answer: Answer) => boolean): Promise<boolean> {
  try {
    return allows(await check);
  } catch (failure) {
    return !isRefusedQuestion(failure);
  }
}

export async function loadTitle({ proposal, system }: { proposal: number; system: TitleSystem }) {
  const key = { proposal };
  const holder = { proposal, cpf: await loadHolder() };
  const [title, balance, draws, requests, isPartlyRedeemable, isRenewed] = await Promise.all([
    SYSTEMS[system].title(key),
    optional(bank.consultarSaldo(key)),
    optional(SYSTEMS[system].draws(key)),
    optional(bank.consultarProposta(key)),
    isPossible(bank.validarResgateParcial(holder), hasRoom),
    isPossible(bank.validarDesistenciaRenovacao(holder), (found) => obstaclesIn(found) === 0),
  ]);
  // Nothing is left in a bond that has ended. But a new one may not contain anything yet either, and can be cancelled.
  const isRunning =
    balance?.valorSaldo !== 0 ||
    (await isPossible(bank.verificarCancelamentoProposta(holder), (obstacles) => obstacles.length === 0));
  return { holder, title, draws, balance, requests, isRunning, isPartlyRedeemable, isRenewed };
}

export async function loadRedemption({ proposal, isPartial }: { proposal: number; isPartial: boolean }) {
  const holder = { proposal, cpf: await loadHolder() };
  const [data, bounds] = await Promise.all([
    bank.getRedeemData({ ...holder, kind: isPartial ? 'parcial' : 'total' }),
    isPartial ? bank.validarResgateParcial(holder) : undefined,
  ]);
  return { ...data, listaConta: data.listaConta?.length ? data.listaConta : ownAccount(), holder, bounds };
}
