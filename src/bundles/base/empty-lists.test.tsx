import { expect, test } from 'vitest';
import { see, seeScreen } from '@/journeys/flow/testing';
import { enterScreen, prepareHome } from '@/journeys/flow/testing-bundles';
import { gateway, sandbox, withoutEntries } from '@/journeys/testing';
import { everyScreen } from './testing';

/** Screens, the paths of the lists that they show, and what customers read if these lists are empty. */
const cases: [screen: string, path: string, words: string | RegExp][] = [
  ['PrivacyRequests', '/qor-lgpd/api/v1/requisicao/listar', 'Nenhum pedido por aqui'],
  ['SecurityQuestionCard', '/qor-sgn/api/v2/questionario/cartao/consultar', 'Não há nada para escolher agora.'],
  ['MyRegister', '/qor-mbp/api/v1/cadastro/emails', 'Você ainda não tem e-mail cadastrado'],
  ['AdditionalLimit', '/qor-mbp/api/v1/limite-personalizado/adicionais', 'Você ainda não tem cartão adicional'],
  ['InvoiceHistory', '/qor-mbp/api/v2/fatura', 'Você ainda não tem faturas.'],
  ['Segments', '/qor-csr/api/v1/segmentos', 'Nenhum consórcio à venda agora'],
  ['FinancingBills', '/qor-cop-boleto/api/v1/listarOperacoesAtivas/listar', 'Você não tem financiamentos'],
  ['ProposalPhases', '/qor-imb/api/v1/propostas/fases', 'Ainda não há etapas para acompanhar'],
  ['InsuranceCentral', '/qor-als/api/v1/central/grupos', 'Nenhum seguro para mostrar agora'],
  ['CapValueScreen', '/qor-otc/api/v1/listarPrazoValor', 'Nenhum plano disponível agora'],
  ['TermLinksScreen', '/qor-abertura-conta/api/v1/termo/links', 'Os documentos ainda não estão prontos'],
  ['ConsultLimits', '/qor-pgr/api/v1/limites/consultaLimitesDisponiveis', 'Sua conta ainda não tem limites Pix'],
  ['PixPaymentCentral', '/qor-pgr/api/v1/bacen/consultaLancamentoBenficiariosBacen', /^Você ainda não possui transferências/],
  ['PixRecentPayments', '/qor-pgr/api/v1/bacen/consultaLancamentoBenficiariosBacen', 'Nenhum Pix realizado recentemente'],
  ['AutomaticConversionScreen', '/qor-oci-conv-aut-ptos/api/v1/oci/consultar-conversao', 'Não há nada para escolher agora.'],
  ['AffiliatesAllStoresScreen', '/qor-rcp-afiliados/api/v1/lojas', 'Nenhuma loja aqui agora'],
  ['PlanningSetup', '/qor-gfp-multibanco-pj/api/openbanking/v1/planejamento/sugestao', 'Nenhuma categoria para planejar agora'],
  [
    'GoalObjectivesScreen',
    '/servico/ServicoPlanoInvestimento/listarObjetivosPlanoInvestimento',
    'Nenhum objetivo para escolher agora',
  ],
  ['SaleProductList', '/qor-rodudoz/api/v2/vendas/cartoes', 'Nenhum plano à venda agora'],
];

prepareHome(new Date(2026, 4, 15, 12), Object.fromEntries(cases.map(([screen]) => [screen, everyScreen[screen]])));

test.each(cases)('%s says what an empty list means', async (screen, path, words) => {
  gateway.at({ path }, withoutEntries);
  await enterScreen(() => sandbox.logIn('marina'), screen);
  await seeScreen(screen);
  await see(words);
  expect(gateway.sent({ path })).toBeGreaterThan(0);
});
