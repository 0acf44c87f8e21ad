/*
 * Answers the requests for joining a consortium inside the sandbox, from segments and assets
 * through plans and group rules to the adhesion itself. `termsOf` is the shared core: the check
 * and the final order both run it, so both apply the same refusals and arrive at the same
 * instalment. The count of people who joined lives in the bank's records, and each adhesion raises
 * it, which lowers the seats in later plans. A group without free seats drops out of the plans.
 */
import { shift } from '@/core/date/shift';
import { ANY, answer, type Bank, cents, drawPdf, reais, refuse, wireDay } from '@/sandbox';
import { getGroupRules, insertAdhesion, listAssets, listPlans, listSegments, validateAdhesion } from '../operations';
import type { Adhesion, Asset, Plan } from '../records';
import { assets, GROUPS, type Group, instalmentIn, SEGMENTS, segmentOf } from '../sandbox';

/** The number of people who have joined each group in this sandbox. */
const joined = (bank: Bank) => bank.records('joined groups', (): Record<number, number | undefined> => ({}));
const seatsIn = (bank: Bank, { code, seats }: Group) => seats - (joined(bank)[code] ?? 0);

const planOf = (bank: Bank, asset: Asset, group: Group): Plan => ({
  codigoGrupo: group.code,
  valorParcela: reais(instalmentIn(asset, group)),
  quantidadeMesPrazoGrupo: group.months,
  quantidadeVaga: seatsIn(bank, group),
  valorBem: asset.valorBem,
  percentualMenorLanceContemplacao: group.lowestBid,
  lanceDisponivel: true,
  percentualLanceFixo: group.fixedBid,
});

const RULES = [
  'O grupo se reúne em assembleia todo mês, e contempla cotas por sorteio e por lance.',
  'A cota com parcela em atraso não concorre.',
  'A carta de crédito é paga pelo banco diretamente ao vendedor do bem.',
];

/** In per cent of the credit, per month. */
const INSURANCE = 0.04;

function termsOf(bank: Bank, { codigoGrupo, codigoBem, ...asked }: Adhesion) {
  const group = GROUPS.find(({ code }) => code === codigoGrupo);
  const asset = assets.find((each) => each.codigoBem === codigoBem);
  // An unknown asset leaves `asset?.type` undefined, which differs from the group's type, so this
  // one test covers an unknown group, an unknown asset, a mismatch between them and a full group.
  if (!group || asset?.type !== group.type || seatsIn(bank, group) < 1) throw refuse(422, 'Este grupo não tem mais vagas');
  const isIll = asked.indicadorPortadorDoenca === 'S' || asked.indicadorTratamentoSaude === 'S';
  // Illness or treatment takes the insurance away but doesn't stop the adhesion: no premium is
  // added, the insured sum becomes 0 and `msgSgro` tells the customer why.
  const isInsured = asked.indicadorSeguro === 'S' && !isIll;
  const amount = cents(asset.valorBem);
  // Worked out in whole cents: a credit of R$ 100.000,00 is 10000000 cents, and 0.04 per cent of
  // it is 4000, so R$ 40,00 goes onto the instalment.
  const insurance = isInsured ? { amount, premium: Math.round((amount * INSURANCE) / 100) } : undefined;
  const instalment = instalmentIn(asset, group) + (insurance?.premium ?? 0);
  const terms = {
    valorParcelaInicio: reais(instalment),
    dataSegundoParcela: wireDay(shift(bank.clock.now(), 1, 'M')),
    valorSegurado: isInsured ? asset.valorBem : 0,
    msgSgro:
      asked.indicadorSeguro === 'S' && isIll
        ? 'A seguradora não aceitou o seguro. A cota pode ser contratada sem ele.'
        : undefined,
  };
  return { group, asset, instalment, insurance, terms };
}

const adhesion = {
  codigoGrupo: ANY,
  codigoBem: ANY,
  indicadorSeguro: ANY,
  indicadorPortadorDoenca: ANY,
  indicadorTratamentoSaude: ANY,
};

export const answers = [
  answer(listSegments, () => ({ listaSegmento: SEGMENTS })),
  answer(listAssets, ({ body }) => ({
    listaBem: assets.filter(({ type }) => type === Number(body.codigoTipoGrupoConsorcio)).map(({ type: _, ...asset }) => asset),
  })),
  answer(listPlans, ({ bank, body }) => {
    const asset = assets.find(({ codigoBem }) => codigoBem === Number(body.codigoBem));
    if (!asset) throw refuse(404, 'Bem não encontrado');
    return {
      listaPlano: GROUPS.filter((group) => group.type === asset.type && seatsIn(bank, group) > 0).map((group) =>
        planOf(bank, asset, group),
      ),
    };
  }),
  answer(getGroupRules, async ({ bank, body }) => ({
    textoRetornoPDF: await drawPdf({
      title: `Regulamento do grupo ${body.codigoGrupo}`,
      blocks: RULES.map((text) => ({ text })),
      issuedAt: bank.clock.now(),
    }),
  })),
  answer(validateAdhesion, ({ bank, body }) => termsOf(bank, body).terms, { fields: adhesion }),
  answer(
    insertAdhesion,
    ({ bank, account, body }) => {
      const { group, asset, instalment, insurance, terms } = termsOf(bank, body);
      // The terms have just been worked out afresh, and an instalment that differs from the one in
      // the request stops the order before anything is booked.
      if (terms.valorParcelaInicio !== body.valorParcelaInicio) throw refuse(422, 'O valor da parcela mudou. Simule de novo');
      bank.joinConsortium({
        group: group.code,
        number: 400 - seatsIn(bank, group),
        goods: asset.textoBem,
        kind: segmentOf(group).textoTipoGrupoConsorcio.toLowerCase(),
        account,
        instalment,
        insurance,
        months: group.months,
      });
      // Must come after the booking, because the quota number above is derived from the seats
      // still free: with 5 free it is 395, and the next adhesion, with 4 free, gets 396.
      joined(bank)[group.code] = (joined(bank)[group.code] ?? 0) + 1;
    },
    { fields: { ...adhesion, valorParcelaInicio: ANY } },
  ),
];
