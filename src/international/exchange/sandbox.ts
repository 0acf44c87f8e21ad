import { DateUtil } from '@/core/date';
import { answer, cents, type MenuEntry, reais, refuse } from '@/sandbox';
import { CANAL, CODIGO_TRIBUTO_IOF, SALE, SYSTEM } from './codes';
import { toReais } from './conversion';
import { InserirLogArq3 } from './gateway';
import * as exchange from './operations';
import { findNature, isClosedFor, listed, natures, OWN_NATURE, ratesOn, remittancesOf } from './register/sandbox';
import { fetchDossieAsync, recuperarDadosDossieCambioCompra, recuperarDossieRemessa } from './remittances/operations';
import { FEE } from './send/sandbox';

const IOF_OF_PURCHASES = 0.38;
const isSold = (code: number) => code === OWN_NATURE || natures.some((nature) => nature.code === code);

export const answers = [
  answer(
    exchange.listarTaxasCambio,
    ({ bank }) => ({
      response: {
        tabOcr: ratesOn(bank).map(({ name, sale, purchase }) => ({
          txDcrMoe: `TAXA ${name}`,
          vlTaxVnd: sale,
          vlTaxCmpr: purchase,
          vlTaxEspc: Number((sale * 1.045).toFixed(4)),
          tsCtc: DateUtil.format(bank.clock.now(), 'YYYY-MM-DDTHH:mm:ss'),
        })),
      },
    }),
    { fields: { cdCnlE: CANAL } },
  ),
  answer(
    exchange.consultarDisponibilidade,
    ({ bank, customer }) => ({ response: { codigoIndicadorSistemaFechamento: isClosedFor(bank, customer) ? 'S' : 'N' } }),
    { fields: { codigoInterfaceCanal: CANAL, siglaSistema: SYSTEM } },
  ),
  answer(exchange.buscaMoedasRequest, ({ body, bank }) => ({
    response: {
      listaMoeda: ratesOn(bank).map(({ code, name, sign, sale, purchase }) => ({
        codigoMoedaEstrangeira: code,
        nomeMoeda: name,
        siglaMoeda: sign,
        valorTaxaVenda: sale,
        valorTaxaCompra: purchase,
        valorTarifa: body.codigoTipoOperacaoCambial === SALE ? reais(FEE) : 0,
      })),
    },
  })),
  answer(exchange.buscaTributosRequest, ({ body }) => {
    const code = body.codigoFatoOperacionalCambio;
    const isPurchase = body.codigoProdutoOperacao === 702;
    const tax = isPurchase ? IOF_OF_PURCHASES : findNature(code).tax;
    const amount = cents(body.valorOperacao);
    const iof = toReais(amount, { rate: 1, tax }) - amount;
    return {
      response: {
        listaTributo: [
          { codigoTributo: 1, valorPercentual: 0, valorTributo: 0 },
          { codigoTributo: CODIGO_TRIBUTO_IOF, valorPercentual: tax, valorTributo: reais(iof) },
        ],
      },
    };
  }),
  answer(exchange.validarRequest, ({ body }) => {
    const isAllowed = body.codigoProdutoOperacao === 702 || isSold(body.codigoFatoOperacionalCambio);
    if (!isAllowed) throw refuse(422, 'Esta operação não é feita pelo aplicativo. Fale com a sua agência.');
    return { response: {} };
  }),
  answer(InserirLogArq3, () => ({})),
  answer(fetchDossieAsync, ({ bank, customer }) => ({ response: { listaDossie: remittancesOf(bank, customer).map(listed) } })),
  answer(recuperarDadosDossieCambioCompra, ({ bank, customer, body }) => {
    const found = remittancesOf(bank, customer).find(({ number }) => number === body.numeroIdentificadorDossieCambio);
    return { response: { txMtvRsa: found?.refusal } };
  }),
  answer(recuperarDossieRemessa, ({ bank, customer, body }) => {
    const found = remittancesOf(bank, customer).find(({ number }) => number === body.numeroIdentificadorDossieCambio);
    if (!found) throw refuse(404, 'Remessa não encontrada');
    const { complement, swift, clearing } = found;
    return { response: { textoComplementoDossie: complement, textoCodigoSwift: swift, textoCodigoCompensacao: clearing } };
  }),
];

export const menu: MenuEntry[] = [
  {
    group: 'Câmbio e exterior',
    place: 10,
    text: 'Central de câmbio',
    description: 'Enviar e receber dinheiro do exterior',
    screen: 'ExchangeHome',
    kinds: ['PF', 'PJ'],
    movesMoney: true,
  },
];
