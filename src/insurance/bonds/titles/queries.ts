import * as bank from '../operations';
import type { Title, TitleSystem } from '../records';
import { loadCpf } from '../sale';

/** The older system sends its bonds in pages. */
async function olderTitles(cpf: string, ultimoTitulo = 0): Promise<Title[]> {
  const { listaTitulo = [], indicadorContinuidade } = await bank.listarTitulosLegado({ cpf, ultimoTitulo });
  const last = listaTitulo.at(-1)?.numeroProposta;
  const goesOn = indicadorContinuidade === 'S' && last && last !== ultimoTitulo;
  return goesOn ? [...listaTitulo, ...(await olderTitles(cpf, last))] : listaTitulo;
}

export async function loadTitles() {
  const cpf = await loadCpf();
  const [older, newer] = await Promise.all([
    olderTitles(cpf),
    bank.listarTitulosVespan({ codigoParceiro: 1, cpfCnpjCliente: cpf, tipoPessoa: 1 }),
  ]);
  const keptIn = (system: TitleSystem, titles: Title[] = []) => titles.map((title) => ({ ...title, system }));
  return [...keptIn('Legado', older), ...keptIn('Vespan', newer.listaTitulo)].sort(
    (one, other) => other.numeroProposta - one.numeroProposta,
  );
}

const SYSTEMS = {
  Legado: { title: bank.consultarTituloLegado, draws: bank.consultarSorteioLegado },
  Vespan: { title: bank.consultarTituloVespan, draws: bank.consultarSorteioVespan },
};

export async function loadTitle({ proposal, system }: { proposal: number; system: TitleSystem }) {
  const key = { proposal };
  const [cpf, title, draws, balance, { listaSolicitacao = [] }] = await Promise.all([
    loadCpf(),
    SYSTEMS[system].title(key),
    SYSTEMS[system].draws(key),
    bank.consultarSaldo(key),
    bank.consultarProposta(key),
  ]);
  return { holder: { proposal, cpf }, title, draws, balance, requests: listaSolicitacao };
}

export async function loadRedemption({ proposal, isPartial }: { proposal: number; isPartial: boolean }) {
  const holder = { proposal, cpf: await loadCpf() };
  const [data, bounds] = await Promise.all([
    bank.getRedeemData({ ...holder, kind: isPartial ? 'parcial' : 'total' }),
    isPartial ? bank.validarResgateParcial(holder) : undefined,
  ]);
  return { ...data, holder, bounds };
}
