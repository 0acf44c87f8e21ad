/*
 * Answers the entry list request from the sandbox books. Lines of the period and banks are
 * gathered first, then narrowed to cash if asked, then filtered, and only then cut into a page.
 * The totals therefore cover everything found, not just the page that is sent.
 */
import { withoutAccents } from '@/core/text';
import { ANY, answer, reais, sumOf } from '@/sandbox';
import { cashAmong, entryOf, isSpent, type Line, linesIn, natureOfLine, plannedIn, sideOf } from '../books/sandbox';
import { KOVARA } from '../books/sources/sandbox';
import { type EntriesQuery, fetchEvents } from './operations';

const plain = (text: string) => withoutAccents(text).toLowerCase();

/** Another bank only sends the statement of an account that is named by its own code and the number of the consent. */
function isOfAccount({ source }: Line, query: EntriesQuery): boolean {
  // Parsing stops at the first character that isn't a digit and drops leading zeros, so an account
  // number "0123-4" matches 123. Lines without an account never match.
  if (!source?.account || Number.parseInt(source.account.number, 10) !== query.numeroContaOrigem) return false;
  if (source.institution === KOVARA) return true;
  return query.codigoTitularidade === String(source.sequence) && query.numeroSequenciaAutorizacaoCompartilhamento === 1;
}

/**
 * A line must meet every condition. A group, category, nature or account number that is falsy,
 * such as group 0, switches its own condition off.
 */
function passes(line: Line, query: EntriesQuery): boolean {
  const { codigoGrupo, codigoCategoria, codigoNaturezaContabil, codigoImpostoRenda } = query;
  const { sorted, taxGroup = '' } = line;
  const wantsSpent = query.indicadorVisualizacaoConsumo === 'S' || query.indicadorVisualizacaoOrcamento === 'S';
  // In the cash view the nature is compared with the line's side instead of its own nature, so
  // both must be read from the same request.
  const wantsCash = query.indicadorVisualizacaoCaixa === 'S';
  return (
    (!codigoGrupo || sorted.codigoGrupoCategoriaVinculado === codigoGrupo) &&
    (!codigoCategoria || sorted.codigoCategoria === codigoCategoria) &&
    (!codigoNaturezaContabil || (wantsCash ? sideOf(line) : natureOfLine(line)) === codigoNaturezaContabil) &&
    (!wantsSpent || isSpent(line)) &&
    (query.indicadorImpostoRenda !== 'S' ||
      (codigoImpostoRenda === '0' ? /^[1-4]$/.test(taxGroup) : taxGroup === codigoImpostoRenda)) &&
    (!query.numeroContaOrigem || isOfAccount(line, query)) &&
    plain(`${line.description} ${sorted.nomeCategoria}`).includes(plain(query.textoFiltro))
  );
}

/**
 * Splitting on any whitespace lets the names run over several lines. The optional fields for a
 * single account and for scheduled entries aren't listed.
 */
const fields = Object.fromEntries(
  `listaInstituicaoParticipante dataInicio dataFim quantidadeRegistro indicadorDataContabil indicadorVisualizacaoCaixa
  indicadorVisualizacaoConsumo indicadorVisualizacaoOrcamento codigoCategoria codigoGrupo indicadorImpostoRenda codigoImpostoRenda
  codigoNaturezaContabil textoFiltro codigoContinuidadeTabelaInstituicaoParticipante`
    .split(/\s+/)
    .map((name) => [name, ANY]),
);

export const answers = [
  answer(
    fetchEvents,
    (visit) => {
      const { body } = visit;
      const { listaInstituicaoParticipante: banks, indicadorLancamentoFuturo: future } = body;
      const planned = future ? plannedIn(visit, body, banks) : [];
      // Scheduled lines alone keep their order, next one first. Together with the others they are
      // reversed and put in front, so that the whole list runs from newest to oldest.
      const lines = future === 'S' ? planned : [...planned.toReversed(), ...linesIn(visit, body, banks)];
      const counted = body.indicadorVisualizacaoCaixa === 'S' ? cashAmong(lines) : lines;
      const found = counted.filter((line) => passes(line, body));
      const from = body.codigoContinuidadeTabelaInstituicaoParticipante;
      // The continuation code is an offset into the found lines. With 45 lines and pages of 20,
      // the requests start at 0, 20 and 40; the last one computes 60 and answers 0, which means
      // the end. Exactly 40 lines also end after the second page.
      const next = from + body.quantidadeRegistro;
      // Hidden lines are listed and counted but left out of the sum.
      return {
        listaLancamento: found.slice(from, next).map(entryOf),
        codigoContinuidadeTabelaInstituicaoParticipante: next < found.length ? next : 0,
        quantidadeTotalLancamento: found.length,
        valorTotalLancamento: reais(sumOf(found.filter(({ isHidden }) => !isHidden))),
      };
    },
    { fields },
  ),
];
