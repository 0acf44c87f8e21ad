/*
 * Loads the insurance plan and prepares its covers, assistance and help texts for the screen.
 * explainedCover and explainedAssistance turn two different records of the insurer into one shape,
 * which showHelp accepts for either. The price and covers are indispensable, while failed
 * assistance requests leave a plan that can still be bought.
 */
import type { Navigation } from '@/core/navigation';
import { fetchAnswer, lasting, orFailure } from '@/core/query';
import { inReais, writeDecimal } from '@/core/text';
import { tell } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { openStoredDocument } from '../kit/documents';
import { writeToday } from '../kit/texts';
import { consultarCodigosAssistencia, consultarPremio, listarTextoAjuda, planoAssistencia } from './operations';
import { type AssistancePlan, type Cover, PRODUCT, SOLD_HERE } from './records';

/** If the services can't be loaded, customers still see the names of the plans. */
const listServices = (plans: AssistancePlan[]) =>
  consultarCodigosAssistencia({ listaPlano: plans.map(({ mtCdPlnAst }) => mtCdPlnAst) }).then(
    ({ listaAssistencia = [] }) => listaAssistencia,
    () => [],
  );

/**
 * The premium and the assistance plans are asked for at the same time. If the premium fails, so
 * does the whole load; a failure of the plans is returned beside the data, for the screen to
 * report.
 */
export async function loadPlan() {
  // The insurance can be bought even if its assistance services can't be loaded.
  const [premium, { data: plans = [], failure }] = await Promise.all([
    consultarPremio({ dataReferenciaCalculo: writeToday() }),
    orFailure(planoAssistencia({ ...PRODUCT, dataPesquisa: writeToday() })),
  ]);
  // The codes come from the first answer, so this request has to wait for it, and without plans it
  // is not sent.
  const services = plans.length > 0 ? await listServices(plans) : [];
  // The services of all plans arrive in one flat list. If its codes are '7', '8' and '7', plan '7'
  // gets the first and third texts.
  const assistances = plans.map((plan) => ({
    ...plan,
    services: services.filter(({ codigoPlano }) => codigoPlano === plan.mtCdPlnAst).map((each) => each.textoAssistencia),
  }));
  return { monthly: premium.valorParcelaMensal, covers: premium.listaCobertura, assistances, failure };
}

interface Explained {
  /** The position on the screen, starting at one. */
  position: number;
  title: string;
  helpId: string;
  /** "1.500,00" */
  amount?: string;
}

/**
 * An amount that is missing or is the text 'undefined' gives no amount, and the screens then show
 * none. Code '12' gives the help id 'BLC012', and 1500.5 is written as '1.500,50'.
 */
export function explainedCover(cover: Cover): Explained {
  const amount = cover.valorMinimoImportanciaSegurado;
  return {
    position: Number(cover.numeroApresentacaoTelaCobertura),
    title: cover.textoCobertura,
    helpId: `BLC0${cover.codigoCobertura}`,
    amount: amount === undefined || amount === 'undefined' ? undefined : writeDecimal(amount),
  };
}

/** The services come after the covers, and have no insured amount. */
export const explainedAssistance = ({ mtCdPlnAst, mtTxDcrPlnAst }: AssistancePlan, coverCount: number): Explained => ({
  position: coverCount + 1,
  title: mtTxDcrPlnAst,
  helpId: `PLC00${mtCdPlnAst}`,
});

/**
 * The help id is the only argument, as the product and sales keys are the same for each text.
 */
const findHelp = lasting((helpId: string) => listarTextoAjuda({ ...PRODUCT, ...SOLD_HERE, codigoIdentificadorAjuda: helpId }));

export async function showHelp({ position, title, helpId, amount }: Explained) {
  const help = await run(() => fetchAnswer(findHelp, helpId));
  // Without a help text no message opens.
  if (!help) return;
  // Filtering drops a missing amount, so the text does not end in blank lines; otherwise the
  // amount follows as a paragraph of its own.
  const text = [help.textoAjuda, amount && `Valor segurado: ${inReais(amount)}`].filter(Boolean).join('\n\n');
  tell({ lead: `Item ${position}`, title, text });
}

export const openGeneralConditions = (navigation: Navigation) =>
  openStoredDocument('condicoes-gerais-produto/1239/condicoes-gerais-itens-pessoais.pdf', 'Condições gerais', navigation);
