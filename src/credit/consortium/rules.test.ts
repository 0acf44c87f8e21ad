/*
 * Checks the rules for joining a group, making a bid and paying a supplier. Most tests call the
 * functions directly with small records, made by helpers that fill in what the rule at hand
 * doesn't depend on. The last two need more: one goes through the stored state of `supplierFlow`,
 * the other replaces the file selector and the options modal, and plays the customer by pressing
 * the buttons of the preview.
 */
import { expect, test, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { KovFileSelector } from '@/core/shell';
import { type Cents, Money } from '@/core/text';
import type { PreviewParams } from '@/ui-kit/document/preview-params';
import { KovOptionsModal } from '@/ui-kit/overlays/KovOptionsModal';
import { assemblyOptions, firstBid, moveTo, problemOf, sliderOf } from './bids/simulation';
import { bidPlans, offeredPlans } from './joining/plans';
import { firstSegments, gatheredBy } from './joining/segments';
import { buildNavigatorParams, setPrefixSegment } from './navigation';
import type { BidQuota, Plan, Segment } from './records';
import { type AttachedFile, attachments } from './supplier/documents/attachments';
import { supplierFlow } from './supplier/flow';
import { buildUsedCreditLetters, spendLetters } from './supplier/letters';
import type { CreditLetter } from './supplier/records';
import { checkEntrance } from './supplier/steps/FormEntrance';

const segment = (codigoTipoGrupoConsorcio: number, more: Partial<Segment> = {}): Segment => ({
  codigoTipoGrupoConsorcio,
  textoTipoGrupoConsorcio: `S${codigoTipoGrupoConsorcio}`,
  ...more,
});
const codes = (segments: Segment[]) => segments.map(({ codigoTipoGrupoConsorcio }) => codigoTipoGrupoConsorcio);

test('groups of any segment are listed last, unless they are the first choice', () => {
  // Segment 10 gathers 1 and 2, and segment 20 gathers 3. So 1 and 3 are missing from the first
  // list, while 2 stays in it because it has a name of its own for that list. Segment 4 belongs to
  // no other.
  const all = [
    segment(10, { segmentosAgrupados: [1, 2] }),
    segment(1),
    segment(2, { textoTipoGrupoConsorcioAgrupador: 'PESADOS' }),
    segment(20, { segmentosAgrupados: [3] }),
    segment(3),
    segment(4),
  ];
  expect(codes(firstSegments(all))).toEqual([10, 2, 20, 4]);
  // Without segment 10 in the list, nothing gathers segment 1, so it's shown itself.
  expect(codes(firstSegments([segment(1), segment(4)]))).toEqual([1, 4]);
  // Segment 2 is found here as well, although it's also in the first list.
  expect(codes(gatheredBy(all[0], all))).toEqual([1, 2]);
  // The prefix comes from the name for the first list, in lower case. It's passed on twice, to the
  // next screen and to the tracking; without a prefix, `trackingOptions` is left out altogether.
  const prefix = setPrefixSegment(all[2]);
  expect(buildNavigatorParams({ segment: 2, prefix })).toEqual({
    customParam: { segment: 2, prefix: 'consorcios-pesados' },
    trackingOptions: { eventPrefix: 'consorcios-pesados' },
  });
  expect(buildNavigatorParams({ segment: 2 })).toEqual({ customParam: { segment: 2 } });
});

/**
 * By default a plan accepts bids and has no fixed one, so each case below states only what sets it
 * apart.
 */
const plan = (codigoGrupo: number, lowestBid: number, valorParcela: number, more: Partial<Plan> = {}): Plan => ({
  codigoGrupo,
  valorParcela,
  quantidadeMesPrazoGrupo: 60,
  quantidadeVaga: 1,
  valorBem: 40_000,
  percentualMenorLanceContemplacao: lowestBid,
  lanceDisponivel: true,
  percentualLanceFixo: 0,
  ...more,
});
const groups = (plans: Plan[]) => plans.map(({ codigoGrupo }) => codigoGrupo);

test('plans for a bid are sorted by the lowest winning bid, then by instalment; the others wait for the draw', () => {
  const plans = [
    plan(1, 0, 100),
    plan(2, 30, 900),
    plan(3, 30, 800),
    plan(4, 10, 950),
    plan(5, 60, 700),
    plan(6, 5, 600, { lanceDisponivel: false }),
  ];
  // Group 4 needs 10%, groups 3 and 2 both need 30%, so the instalments of 800 and 900 decide
  // between them. Group 1 comes last because its 0 means that no bid has ever won, not that any
  // bid would. Group 5 needs 60% and group 6 takes no bids, so neither is listed.
  expect(groups(bidPlans(plans))).toEqual([4, 3, 2, 1]);
  // A limit of 29% removes the groups that need 30%, but keeps group 1, for which no lowest bid is
  // known.
  expect(groups(bidPlans(plans, 29))).toEqual([4, 1]);
  // The limit for the instalment includes 800 itself, so group 3 stays, while 2 and 4 cost too
  // much. Groups 5 and 6, which aren't fit for a bid, are offered for the draw.
  const { plansLance, plansSorteio } = offeredPlans(plans, Money.cents(800));
  expect([groups(plansLance), groups(plansSorteio)]).toEqual([
    [3, 1],
    [5, 6],
  ]);
});

test("a bid has the same value in both modes, and can't be out of range or equal to the fixed one", () => {
  // The amounts and percentages agree: of 18,000, the minimum of 1800 is 10%, the fixed bid of
  // 4500 is 25%, and the maximum of 17,000 is 94.4444%, rounded to four decimals.
  const quota = {
    valorBem: 18_000,
    valorLanceFixo: 4500,
    valorMinimoLance: 1800,
    valorMaximoLance: 17_000,
    percentualMinimoLanceLivre: 10,
    percentualMaximoLanceLivre: 94.4444,
  } as BidQuota;
  const byValue = firstBid(quota);
  const third = moveTo(5999.99, byValue, quota);
  // 5999.99 of 18,000 is 33.33328%, which is kept as 33.3333. Back in the other mode, 33.3333%
  // gives 5999.994, so the same 5999.99 must come out.
  expect(third).toMatchObject({ bidValue: 5999.99, bidPercentage: 33.3333 });
  const byPercent = { ...third, bidSimulationMode: 'P' as const };
  expect(sliderOf(byPercent, quota)).toMatchObject({ mode: 'percent', value: 33.3333, maximumValue: 94.4444 });
  expect(moveTo(33.3333, byPercent, quota).bidValue).toBe(5999.99);
  // The lowest and the highest percentage are allowed, although they are rounded.
  expect(moveTo(94.4444, byPercent, quota).bidValue).toBe(17_000);
  // 9.2592% of 18,000 is 1666.656, a cent below this minimum once rounded. The end of the range
  // must count as the minimum itself, or the lowest bid that the slider offers would be refused.
  // The same holds at the top, where 94.4444% gives only 16,999.99.
  const uneven = { ...quota, valorMinimoLance: 1666.67, percentualMinimoLanceLivre: 9.2592 };
  expect(problemOf(moveTo(9.2592, byPercent, uneven), uneven)).toBeUndefined();

  expect(problemOf(moveTo(4500, byValue, quota), quota)).toMatch(/^25% é o lance fixo/);
  // A single cent above the fixed bid makes it a free one.
  expect(problemOf(moveTo(4500.01, byValue, quota), quota)).toBeUndefined();
  expect(problemOf(moveTo(1799.99, byValue, quota), quota)).toMatch(/limites/);
  // 25% of 3001.01 is 750.2525. It has to be recognised as the fixed bid of 750.25, so the
  // comparison must hold after rounding to the cent.
  const rounded = { ...quota, valorBem: 3001.01, valorLanceFixo: 750.25, valorMinimoLance: 300 };
  expect(problemOf(moveTo(25, byPercent, rounded), rounded)).toMatch(/^25% é o lance fixo/);
  // With 0 or less there is no fixed bid, so the amount refused above is allowed.
  for (const valorLanceFixo of [0, -1])
    expect(problemOf(moveTo(4500, byValue, quota), { ...quota, valorLanceFixo })).toBeUndefined();
});

test('at most three assemblies are offered', () => {
  // The numbers run from 30 to 34 and the months from November 2026 to March 2027, so the offered
  // three cross the end of the year.
  const five = [11, 12, 1, 2, 3].map((mes, place) => ({ numero: 30 + place, mes, ano: mes > 10 ? 2026 : 2027 }));
  expect(assemblyOptions({ assembleiasDisponiveis: five })).toEqual([
    { id: '30', label: 'Novembro / 2026' },
    { id: '31', label: 'Dezembro / 2026' },
    { id: '32', label: 'Janeiro / 2027' },
  ]);
  expect(assemblyOptions({ assembleiasDisponiveis: five.slice(4) })).toHaveLength(1);
  // If the answer has no list of assemblies, the next one known from the quota is offered, with
  // month and year taken from its date. Without that too, there are no options.
  const next = { numeroAssembleia: 31, dataAssembleia: '15.12.2026' };
  expect(assemblyOptions({}, next)).toEqual([{ id: '31', label: 'Dezembro / 2026' }]);
  expect(assemblyOptions({})).toEqual([]);
});

const letter = (numeroAutorizacaoFaturamento: number, valorDisponivel: number) =>
  ({ numeroAutorizacaoFaturamento, valorDisponivel, valorBem: 40_000, codigoGrupo: 1, numeroCota: 2 }) as CreditLetter;

test('letters of credit are used in order, to the cent, and none beyond its value', () => {
  // 100.1 and 200.2 have no exact binary form. They must still cover 300.3 to the cent, so that
  // nothing is taken from the third letter and it's left out.
  const letters = [letter(1, 100.1), letter(2, 200.2), letter(3, 50)];
  const used = buildUsedCreditLetters(spendLetters(letters, Money.cents(300.3)));
  expect(used.map((each) => [each.numeroCartaCredito, each.valorUtilizadoCartaCredito, each.codigoEstadoCartaCredito])).toEqual([
    [1, 100.1, ''],
    [2, 200.2, ''],
  ]);
  // The letters hold 350.30 together. A price of 350.31 is a cent too much for them, until the
  // customer adds that cent.
  const entrance = (cents: number, assetValue: Cents) => checkEntrance(Money.fromCents(cents), { letters, assetValue });
  expect([entrance(0, Money.cents(350.3)), entrance(0, Money.cents(350.31)), entrance(1, Money.cents(350.31))]).toEqual([
    undefined,
    expect.any(String),
    undefined,
  ]);
  // An entrance as high as the price is refused, since it would leave nothing for the letters to
  // pay.
  expect(entrance(35_030, Money.cents(350.3))).toMatch(/menor que o valor/);
});

test("the customer's own part of the price is asked for again if other letters pay", () => {
  const letters = [letter(1, 100), letter(2, 200)];
  const flow = supplierFlow.keep({ letters: letters.slice(0, 1), assetValue: Money.cents(200), entrance: 0 } as never);
  // Gives the controls that the named screen would get for this flow.
  const at = (name: string) => supplierFlow.controls(flow, { navigation: {}, route: { name, params: { flow } } } as never);
  // The entrance must be set before the letters change, or its return to 0 would prove nothing.
  at('CreditLetterFormEntrance').change({ entrance: Money.cents(100) });
  at('CreditLetterChoice').change({ letters });
  expect(supplierFlow.drafts.getState()[flow]?.entrance).toBe(0);
});

test('a replacement file is added at the end, and only after it was accepted', async () => {
  const [a, b, c] = ['A', 'B', 'C'].map(
    (fileBase64): AttachedFile => ({ fileBase64, size: 1, fileExtension: 'png', captureMode: 0 }),
  );
  let files = [a, b, c];
  const navigate = vi.fn<(name: string, params: PreviewParams) => void>();
  // Reads the params of the latest preview, so it has to be called anew after each step.
  const preview = () => navigate.mock.lastCall?.[1] as PreviewParams;
  const { previewAttachedDocument } = attachments({ navigate } as unknown as Navigation, (change) => {
    files = change(files);
  });
  // Answers at once with the same file, as if the customer had picked it.
  vi.spyOn(KovFileSelector, 'fileSelector').mockImplementation((_kind, _options, done) => done('JVBERi0x', 6));
  let chooses = 0;
  vi.spyOn(KovOptionsModal.prototype, 'showOptions').mockImplementation((options) => {
    chooses += 1;
    expect(options.map(({ title }) => title)).toEqual(['Câmera', 'Biblioteca de imagens', 'Arquivos']);
    options[2].onPress?.();
  });

  // File B is already attached, so its preview offers to delete it. The left button asks for a
  // replacement, whose preview then asks for confirmation.
  previewAttachedDocument(b);
  expect(preview()).toMatchObject({ documentType: 'image', buttonMode: 'delete', resource: 'B' });
  preview().leftButtonAction?.();
  await vi.waitFor(() => expect(preview()).toMatchObject({ documentType: 'base64', buttonMode: 'confirm' }));
  // On the preview of a new file, the left button chooses once more. That makes the third preview
  // and the second time that the options are shown.
  preview().leftButtonAction?.();
  await vi.waitFor(() => expect(navigate).toHaveBeenCalledTimes(3));
  // Two files were chosen by now, but none was accepted, so the list is still the old one.
  expect([files, chooses]).toEqual([[a, b, c], 2]);
  // Only this removes B, and the new file goes to the end instead of B's place.
  preview().rigthButtonAction?.();
  expect(files).toEqual([a, c, { fileBase64: 'JVBERi0x', size: 6, fileExtension: 'pdf', captureMode: 2 }]);
});
