import { KovError } from '@/core/errors';
import { loadAll } from '../../kit/loadAll';
import * as bank from '../operations';
import type { Title, TitleSystem } from '../records';
import { loadCpf } from '../sale';

/** The older system sends its bonds in pages, and an empty page after the last one. */
async function olderTitles(cpf: string, ultimoTitulo = 0): Promise<Title[]> {
  const { listaTitulo = [] } = await bank.listarTitulosLegado({ cpf, ultimoTitulo });
  const last = listaTitulo.at(-1)?.numeroProposta;
  return last && last !== ultimoTitulo ? [...listaTitulo, ...(await olderTitles(cpf, last))] : listaTitulo;
}

export async function loadTitles() {
  const cpf = await loadCpf();
  const keptIn = (system: TitleSystem, titles: Title[] = []) => titles.map((title) => ({ ...title, system }));
  const older = olderTitles(cpf).then((titles) => keptIn('Legado', titles));
  const newer = bank
    .listarTitulosVespan({ codigoParceiro: 1, cpfCnpjCliente: cpf, tipoPessoa: 1 })
    .then(({ listaTitulo }) => keptIn('Vespan', listaTitulo));
  const titles = await loadAll([older, newer], 'Podem faltar títulos');
  return titles.flat().sort((one, other) => other.numeroProposta - one.numeroProposta);
}

const SYSTEMS = {
  Legado: { title: bank.consultarTituloLegado, draws: bank.consultarSorteioLegado },
  Vespan: { title: bank.consultarTituloVespan, draws: bank.consultarSorteioVespan },
};

/**
 * A bond doesn't say what can be done with it, so the checks before each action are asked. If one can't be answered now, the action is
 * offered: it checks again.
 */
async function isPossible<Answer>(check: Promise<Answer>, allows: (answer: Answer) => boolean): Promise<boolean> {
  try {
    return allows(await check);
  } catch (failure) {
    return !(failure instanceof KovError && failure.nothingDone);
  }
}

export async function loadTitle({ proposal, system }: { proposal: number; system: TitleSystem }) {
  const key = { proposal };
  const holder = { proposal, cpf: await loadCpf() };
  const [title, balance, draws, proposed, isPartlyRedeemable, isRenewed] = await Promise.all([
    SYSTEMS[system].title(key),
    bank.consultarSaldo(key),
    SYSTEMS[system].draws(key).catch(() => undefined),
    bank.consultarProposta(key).catch(() => undefined),
    isPossible(bank.validarResgateParcial(holder), (bounds) => bounds.valorMaximoResgate >= bounds.valorMinimoResgate),
    isPossible(bank.validarDesistenciaRenovacao(holder), ({ quantidadeOcorrencia }) => quantidadeOcorrencia === 0),
  ]);
  return { holder, title, draws, balance, requests: proposed?.listaSolicitacao ?? [], isPartlyRedeemable, isRenewed };
}

export async function loadRedemption({ proposal, isPartial }: { proposal: number; isPartial: boolean }) {
  const holder = { proposal, cpf: await loadCpf() };
  const [data, bounds] = await Promise.all([
    bank.getRedeemData({ ...holder, kind: isPartial ? 'parcial' : 'total' }),
    isPartial ? bank.validarResgateParcial(holder) : undefined,
  ]);
  return { ...data, holder, bounds };
}
