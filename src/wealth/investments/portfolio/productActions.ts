/*
 * Decides what can be done with a held product, and opens the screen for investing, redeeming or
 * reading the statement. `moveMoney` and `showStatement` get an action from `screenOf`, which
 * relies on `findScreen`. Undefined means that the task gave no result, so nothing more happens.
 * An empty text means that there is no screen, and `renderOrLeave` then offers the investments
 * app.
 */
import { EventBus } from '@/core/events';
import { isAction, KovRenderer, type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { answerAtHand, optional } from '@/core/query';
import { journeyRecord } from '@/core/records';
import { run } from '@/journeys/task/run';
import { offerInvestmentsApp } from '../partners/exits';
import { PRODUCT } from '../shared/products';
import { isFund } from './holdings';
import { type HeldProduct, type ProductAction, requestRenderedScreenURL } from './operations';

export const UPDATE_INVESTMENTS_BALANCE = 'UPDATE_INVESTMENTS_BALANCE';

/** The number of the bank's text that describes the product. 18 is for fixed income. */
export function messageTypeOf({ codigoProdutoOperacao: product, codigoModalidadeOperacao: modality }: HeldProduct): 18 | 19 {
  // The keys are product codes and the values are their fixed-income modalities. Product 354 with
  // modality 17 gives 18, but product 644 with modality 17 gives 19. A product that isn't listed
  // has no modalities and also gives 19.
  const modalities = { 354: [17, 19], 644: [1, 2, 5], 3: [1, 2, 5] }[product];
  return modalities?.includes(modality) ? 18 : 19;
}

export const hasChart = (product: HeldProduct) =>
  Boolean(product.codigoAtivo) && !(product.codigoProdutoOperacao === PRODUCT.STOCKS && product.codigoModalidadeOperacao === 1);

/**
 * Ten NUL characters become an empty text, just like a missing date, so callers need to check for
 * only one case.
 */
export const graceEndOf = ({ dataLimiteCarencia = '' }: HeldProduct) => dataLimiteCarencia.replaceAll('\0', '');

/** The input of `findScreen`. */
export const screenWanted = (product: HeldProduct, operacao: ProductAction) => ({
  codigoProdutoOperacao: product.codigoProdutoOperacao,
  codigoModalidadeOperacao: product.codigoModalidadeOperacao,
  codigoGrupoAtivo: product.codigoGrupoAtivo,
  textoTipoOperacao: product.textoTipoOperacao ?? '',
  operacao,
});

export async function findScreen({ textoTipoOperacao, ...wanted }: ReturnType<typeof screenWanted>): Promise<string> {
  const { operacao } = wanted;
  const { string: screen = '' } = await requestRenderedScreenURL(wanted);
  // Only statements are treated this way. "E" with a type that contains "lci" gives
  // "tela/ExtratoLCI/entrada", whatever address the bank has sent.
  const letter = operacao === 'E' && ['LCA', 'LCI'].find((kind) => textoTipoOperacao.toUpperCase().includes(kind));
  if (letter) return `tela/Extrato${letter}/entrada`;
  return isAction(screen) ? screen : '';
}

/** Uses the preloaded address. Without a screen, or if nobody knows it now, the bank's investments app can do the same. */
const screenOf = async (product: HeldProduct, operacao: ProductAction) =>
  product.codigoAtivo ? run(async () => (await optional(answerAtHand(findScreen, screenWanted(product, operacao)))) ?? '') : '';

function renderOrLeave(action: string, product: HeldProduct) {
  if (action) return KovRenderer.render(action, { hideDismissButton: true });
  void offerInvestmentsApp({
    product: String(product.codigoProdutoOperacao),
    insert: 'este investimento',
    event: ['fluxo_transbordo_tela_produto', 'SSO'],
  });
}

export async function moveMoney(product: HeldProduct, operacao: 'I' | 'R', navigation: Navigation) {
  const action = await screenOf(product, operacao);
  if (action === undefined) return;
  // For funds, the action only tells that the operation is possible. The address itself isn't
  // rendered.
  if (action && isFund(product)) return navigation.navigate('InvestmentFunds');
  renderOrLeave(action, product);
  if (operacao === 'I') EventBus.publish(UPDATE_INVESTMENTS_BALANCE, {});
}

export async function showStatement(product: HeldProduct, navigation: Navigation) {
  // Checked first, because this statement is a journey of its own and needs neither `codigoAtivo`
  // nor an address.
  if (/aplix/i.test(product.nomeProduto)) {
    return void open(journeyRecord({ partnerName: 'investimentos', serviceName: 'aplix', entryPoint: 'menu' }), navigation);
  }
  const action = await screenOf(product, 'E');
  if (action === undefined) return;
  // A pension plan with an address gets the app's own screen, which needs the plan's number.
  if (!action || product.codigoProdutoOperacao !== PRODUCT.PENSION) return renderOrLeave(action, product);
  void open(screenRecord('PensionStatement', { matricula: product.textoSubModalidadeInvestimento }), navigation);
}
