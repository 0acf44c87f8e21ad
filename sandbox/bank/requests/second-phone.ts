import { Pages } from '../records';
import { remember } from '../undo';
import type { Answer } from './answer';
import { asRefusal } from './refuse';

/**
 * What may be done again although the second phone still shows the old state. Everything else has an end: a quote that is bought, a
 * claim, a card that is on its way. Whoever sends it again has to be told what happened the first time.
 */
const MAY_REPEAT = [
  // Two purchases, investments or withdrawals of the same amount are two orders.
  '/ostrel/v1/order',
  '/qor-cbr/api/v1/boletos/emitir',
  '/qor-cck/api/v1/pagamento/iniciarPagamentoCdc',
  '/qor-cck/api/v1/solicitacao-pagamento/incluir',
  '/qor-csr/api/v1/adesao/incluir',
  '/qor-gpf/api/v1/contrato-assessoria/aplicacao',
  '/qor-gpf/api/v1/contrato-assessoria/resgate',
  '/qor-gpf/api/v1/simulador/aplicacao',
  '/qor-mbp/api/v1/conta-cartao/pulseiras/solicitar',
  '/qor-mbp/api/v2/conta-cartao/virtual/criar',
  '/qor-otc/api/v1/efetivarResgateParcial',
  '/qor-otc/api/v1/incluirTituloPM',
  '/qor-rodudoz/api/v1/matriculas/{matricula}/aporte',
  '/qor-tsb/api/radartrade/v2/recomendacoes/compra',
  '/qor-tsb/api/v1/carteira5/compra',
  '/qor-vip-comercializacao-ternio/api/v1/pedidos/incluir',

  // Nobody has signed these drafts yet.
  '/qor-agro/api/v1/propostas/incluir',
  '/qor-ase/api/v1/assistencia/dossie/incluir',
  '/qor-bss-kovdental/api/v1/salvar-proposta',
  '/qor-gdc/api/v1/5366242/gravar-dossie-cambio',
  '/qor-imb/api/v1/fgts/amortizacao/incluir',
  '/qor-imb/api/v1/propostas/imovel/registrar',
  '/qor-kovs-auto/api/v1/cotacao/contato/incluir',

  // The new one replaces the first.
  '/qor-pve/api/v1/document/submit',
  '/qor-cdc/api/v1/amortizacao/solicitarCheckout',
  '/qor-cdc/api/v1/bloqueto/gerar',
  '/qor-cdc/api/v1/cancelamento/efetivar',
  '/qor-cop-boleto/api/v1/emitirBoletoPagamento/emitir',
  '/qor-crt/api/v1/limite-empresarial/avancar',

  // Messages, and entries in the customer's own lists.
  '/qor-als/api/v1/endossos/{proposalId}/beneficiarios',
  '/qor-als/api/v1/endossos/{proposalId}/periodicidade-pagamento',
  '/qor-als/api/v1/endossos/{proposalId}/questionario/{journey}',
  '/qor-als/api/{version}/endossos/{product}/{proposalId}/cadastral/{field}',
  '/qor-bss-kovdental/api/v1/salvar-endereco-cliente',
  '/qor-flc/api/v1/mensagens/anexo',
  '/qor-flc/api/v1/mensagens/enviar',
  '/qor-gfp-multibanco-pj/api/openbanking/v1/divisoes/incluir',
  '/qor-gfp-multibanco-pj/api/openbanking/v1/lancamentos/incluir',
  '/qor-gfp-multibanco-pj/api/openbanking/v1/planejamento/incluir',
  '/qor-gpf/api/v1/enquadramento/notificacao',
  '/qor-kovs-empresarial/api/v1/gravar-telefone-proponente',
  '/qor-kovs-vida/api/v1/contatos/telefones',
  '/qor-mci-cadastro-pf/api/v1/endereco/gravar',
];

/** Samples that a feature only creates now don't count. */
function sizeOf(part: object): number {
  if (Array.isArray(part)) return part.length;
  return part instanceof Set || (part instanceof Map && !(part instanceof Pages)) ? part.size : 0;
}

/** In unit tests, does something once more, as if a second phone had sent it, and undoes that. Throws if there is more of anything afterwards. */
export function checkRepeated(
  { operation: { path, members } }: Answer,
  world: object[],
  clock: object,
  actAgain: () => unknown,
): void {
  if (!members || MAY_REPEAT.includes(path)) return;
  const [before, time] = [remember(...world), remember(clock)];
  try {
    const late = actAgain();
    if (late instanceof Promise) late.catch(() => {});
  } catch (problem) {
    asRefusal(problem);
  }
  const grown = before.changed().filter(([part, copy]) => sizeOf(part) > sizeOf(copy));
  before.undo();
  time.undo();
  if (grown.length > 0) throw new Error(`${path} does the same again if a second phone sends it`);
}
