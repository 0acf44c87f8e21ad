/*
 * Checks the rules for displaying a dispute against small records built by `recordOf`. The first
 * table covers whether a payment appears as disputed, the second which banner and row its details
 * get. The last test follows finished disputes and blocks through the same functions, and also
 * checks a title from `explanationOf`.
 */
import { expect, it } from 'vitest';
import { explanationOf } from './history';
import { medView, shouldContestingAppear } from './medView';
import type { MedRecord } from './operations';

/**
 * Short names for the record's coded fields, so that a table row states only what differs from the
 * defaults in `recordOf`.
 */
interface Case {
  started?: number;
  kind?: number;
  notice?: number;
  result?: number;
  /** The states of the steps. The kind is only given if it isn't 2. */
  steps?: (number | [state: number, kind: number])[];
}

/**
 * By default, the dispute was started here, isn't an operational failure and has a fraud notice. A
 * bare step 2 becomes state 2 of kind 2, while `[2, 1]` is state 2 of kind 1. Without `steps`, the
 * history stays undefined, which the code under test must accept.
 */
const recordOf = ({ started = 1, kind = 1, notice = 3, result, steps }: Case): MedRecord => ({
  codigoTipoResponsavelInicio: started,
  codigoTipoSolicitacaoDevolucao: kind,
  codigoTipoNotificacaoInfracao: notice,
  codigoTipoResultadoSolicitacao: result,
  nomeInstituicaoParticipanteCredito: 'Aurora',
  indiceOcorrenciaTabela: steps
    ?.map((step) => (Array.isArray(step) ? step : [step, 2]))
    .map(([codigoTipoEstadoHistorico, codigoTipoHistorico]) => ({
      codigoTipoEstadoHistorico,
      codigoTipoHistorico,
      timestampHistorico: '2026-05-15-12.00.00.000',
    })),
});

// The same step can count or not, depending on who started: a block (11) counts only if the
// dispute began elsewhere, being in analysis (2) only if it began here. For operational failures
// (kind 2) the notice is ignored, steps of another kind don't count, and a withdrawal (5)
// overrides even a granted result.
it.each<[Case, boolean]>([
  [{ steps: [1, 2] }, true],
  [{ notice: 4, steps: [[2, 1]] }, true],
  [{ notice: 5, steps: [2] }, false],
  [{ steps: [11] }, false],
  [{ started: 2, steps: [2] }, false],
  [{ started: 2, steps: [11] }, true],
  [{ started: 2, steps: [12] }, true],
  [{ started: 2, result: 2, steps: [4] }, true],
  [{ result: 3, steps: [4] }, false],
  [{}, false],
  [{ kind: 2, notice: 5, steps: [2] }, true],
  [{ kind: 2, steps: [[2, 1]] }, false],
  [{ kind: 2, started: 2, steps: [2, 11] }, false],
  [{ kind: 2, started: 2, result: 1, steps: [4] }, true],
  [{ kind: 2, result: 1, steps: [2, 4, 5] }, false],
])('%j is shown as disputed: %s', (record, isShown) => {
  expect(shouldContestingAppear(recordOf(record))).toBe(isShown);
});

const FOR_SAFETY = 'O Pix foi contestado pela instituição Aurora e está em análise por motivos de segurança.';
const BY_MISTAKE = 'O Pix foi recebido indevidamente por falha operacional da instituição Aurora e está em análise.';
const [ANALYSIS, REGULARISATION] = ['Detalhes da análise', 'Detalhes da regularização'];
/**
 * A received purchase with change, where blocked amounts may be mentioned and the history is
 * available.
 */
const change = { isChange: true, tellsBlocks: true, hasHistory: true };

// The columns are direction, record, place, expected subtitle, row title and target. An undefined
// subtitle means that no banner is shown. In the last row the history is available, yet a received
// change with an operational failure still opens the analysis.
it.each([
  ['payment', { started: 1 }, {}, FOR_SAFETY, ANALYSIS, 'analysis'],
  ['payment', { started: 1 }, { hasHistory: true }, FOR_SAFETY, ANALYSIS, 'analysis'],
  ['payment', { started: 1, kind: 2 }, {}, undefined, REGULARISATION, 'analysis'],
  ['payment', { started: 2 }, { hasHistory: true }, undefined, ANALYSIS, 'history'],
  ['receivement', { started: 1 }, {}, undefined, ANALYSIS, 'analysis'],
  ['receivement', { started: 2 }, {}, FOR_SAFETY, ANALYSIS, 'analysis'],
  ['receivement', { started: 2, kind: 2 }, { hasHistory: true }, BY_MISTAKE, ANALYSIS, 'history'],
  ['receivement', { started: 2 }, { ...change, tellsBlocks: false }, undefined, ANALYSIS, 'history'],
  ['receivement', { started: 2, kind: 2 }, change, expect.stringContaining('Avisamos'), ANALYSIS, 'analysis'],
] as const)('a disputed %s with %j at %j', (direction, record, place, subtitle, title, opens) => {
  // These records have no steps, so `isContesting` is given directly; `medView` doesn't work it
  // out from the record.
  const { banner, entry } = medView({ consultMed: recordOf(record), isContesting: true }, direction, place);
  expect([banner?.subtitle, entry]).toEqual([subtitle, { title, opens }]);
});

it('mentions returned money, a refusal and the first active block, and nothing without a dispute', () => {
  // Result 2 is only a partial grant, but together with refund state 4 it counts as returned.
  const returned = { ...recordOf({}), codigoEstadoDevolucao: 4, codigoResultadoNotificacaoInfracao: 2 };
  expect(medView({ consultMed: returned, isContesting: true }, 'payment').banner?.subtitle).toMatch(
    / e foi devolvido após análise\.$/,
  );
  // The bank keeps all steps, so this payment is still displayed as disputed.
  const refused = recordOf({ result: 3, steps: [1, 2, 4] });
  // Step 2 keeps this true. With step 4 alone, the same refusal is not displayed, as the first
  // table shows.
  expect(shouldContestingAppear(refused)).toBe(true);
  expect(medView({ consultMed: refused, isContesting: true }, 'payment').banner?.subtitle).toMatch(/ e não foi devolvido/);
  // For a received change, a known ending takes precedence over the general notices about blocks
  // and analysis.
  const received = { consultMed: { ...refused, codigoTipoResponsavelInicio: 2 }, isContesting: true };
  expect(medView(received, 'receivement', change).banner?.subtitle).toMatch(/ e não foi devolvido/);
  expect(explanationOf(refused).title).toBe('A devolução foi recusada');
  // The leading kind 0 is a lifted block and must be skipped; kind 2 after it is the first active
  // one.
  const blocked = { ...recordOf({ started: 2 }), listaBloqueio: [0, 2, 1].map((codigoTipoBloqueio) => ({ codigoTipoBloqueio })) };
  expect(medView({ consultMed: blocked, isContesting: true }, 'receivement', change).banner?.title).toBe('Valor bloqueado');
  // Without a dispute, neither the banner nor the row appears, even though the record has active
  // blocks.
  expect(medView({ consultMed: blocked, isContesting: false }, 'receivement', change)).toEqual({});
  expect(shouldContestingAppear(null)).toBe(false);
});
