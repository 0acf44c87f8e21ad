import { addressesOf } from '@/base/registration/addresses/sandbox';
import { contactTextsOf } from '@/base/registration/contacts/sandbox';
import { addresses } from '@/journeys/address/sandbox';
import { ANY, type Answer, answer, type Bank, type Customer, HOSTS, type MenuEntry, reais, refuse } from '@/sandbox';
import { issuePolicy, type Payer, payersOf, storedDocument } from '../policies/sandbox';
import {
  AUTO_PLANS,
  CAR_MAKERS,
  CARD_LISTS,
  CARS,
  DRIVER_QUESTIONS,
  GARAGES,
  INSPECTION_PLACES,
  INSURERS,
  NO_GARAGE,
  PAPERS_QUESTIONS,
  RESIDENCES,
  YOUNG_DRIVER,
} from './catalogue/sandbox';
import * as auto from './operations';
import {
  type AutoQuote,
  carOf,
  coveragesOf,
  deductibleOf,
  findQuote,
  instalmentsOf,
  insurerNumber,
  premiumOf,
  quotesOf,
  VERSION,
} from './quotes/sandbox';
import { type Hired, PAYMENT_CODES, type QuoteKey } from './records';

/** For so many days a price holds. */
const VALID_DAYS = 5;
const DAY = 24 * 3600 * 1000;
const QUOTED = { numeroSequencialCotacao: ANY, numeroCotacaoSeguradora: ANY };
const CONDITIONS = 'condicoes-gerais-auto/2031/condicoes-gerais-auto.pdf';

function hire(
  bank: Bank,
  customer: Customer,
  body: QuoteKey & { codigoPagamento: number; quantidadeParcelaSelecionado: number },
  payer: Payer,
): Hired {
  const quote = findQuote(bank, customer, body);
  if (quote.isHired) throw refuse(409, 'Esta cotação já foi contratada');
  if (!quote.chassis) throw refuse(422, 'Informe o número do chassi');
  if (!quote.former) throw refuse(422, 'Informe o seguro anterior');
  const instalment = instalmentsOf(premiumOf(bank, quote)).find(
    (each) => each.codigoTipoPagamento === body.codigoPagamento && each.codigoParcela === body.quantidadeParcelaSelecionado,
  );
  if (!instalment) throw refuse(422, 'Parcelamento inválido');
  const { name, age, value } = carOf(bank, quote);
  const plan = AUTO_PLANS[quote.plan];
  const { id } = issuePolicy(bank, customer, {
    group: 'auto',
    plan: `${plan.name.replace('Auto ', '')} ${name}`,
    coverages: [
      { name: 'Colisão, incêndio e roubo', amount: value },
      { name: 'Danos a terceiros', amount: plan.harm },
    ],
    assistances: [`Guincho: ${plan.rescue}`, `Carro reserva: ${plan.spare}`, `Vidros e faróis: ${plan.glass}`],
    premiums: Array(instalment.codigoParcela).fill(instalment.amount),
    payer,
  });
  quote.isHired = true;
  const isInsuredAlready = quote.former.indicadorMesmoVeiculo === 'S';
  return { numeroProposta: id, indicadorVistoria: age > 0 && !isInsuredAlready ? 'S' : 'N' };
}

const options = (names: string[], code: string, text: string): any[] =>
  names.map((name, place) => ({ [code]: place + 1, [text]: name }));

const CITY_PAGE = 2;

export const answers: Answer[] = [
  answer(auto.listStartedQuotes, ({ bank, customer }) => ({
    listaCotacao: quotesOf(bank, customer)
      .filter(({ isHired, risk }) => !isHired && risk !== undefined)
      .map((quote) => ({
        numeroSequencialCotacaoLista: quote.number,
        dadosVeiculo: {
          textoVeiculo: `${carOf(bank, quote).name} ${quote.car?.model}`,
          textoTipoFranquiaSeguro: 'Normal',
          valorFranquiaCobertura: reais(deductibleOf(bank, quote)),
        },
      })),
  })),
  answer(auto.detailQuotesRequest, ({ body, bank, customer }) => {
    const quote = findQuote(bank, customer, body);
    return {
      numeroCotacaoSeguradora: insurerNumber(quote),
      cotacaoSeguro: {
        dadoResposta: {
          textoCodigoOfertaCoberturaSeguro: AUTO_PLANS[quote.plan].name,
          numeroVersaoProdutoSeguradora: VERSION,
        },
      },
      coberturas: { listaCotacao: coveragesOf(bank, quote) },
    };
  }),

  answer(auto.searchInformationOfCostumesRequest, ({ customer }) => {
    const listaEmail = contactTextsOf(customer, 'email');
    return {
      emails: { listaEmail, quantidadeRegistro: listaEmail.length },
      telefones: {
        listaTelefones: contactTextsOf(customer, 'telefone').map((text) => ({
          listaCodigoLinhaComunicacao: text.length > 10 ? 3 : 1,
          listaIndicadorPreferencial: text === customer.phone ? 'S' : 'N',
          listaNumeroDiscagemDiretaDistancia: Number(text.slice(0, 2)),
          listaNumeroTelefone: Number(text.slice(2)),
        })),
      },
    };
  }),
  answer(
    auto.sendCustomerData,
    ({ bank, customer }) => {
      const quotes = quotesOf(bank, customer);
      const quote: AutoQuote = { number: quotes.length + 1, madeAt: bank.clock.now(), plan: 0 };
      quotes.push(quote);
      return { numeroSequencialCotacao: quote.number, numeroCotacaoSeguradora: insurerNumber(quote), codigoVersao: VERSION };
    },
    {
      fields: {
        email: ANY,
        codigoDddTelefoneContato: ANY,
        numeroTelefoneContatoProposta: ANY,
        numeroTelefoneSecundario: ANY,
        codigoDddtelefoneSecundario: ANY,
      },
    },
  ),

  answer(auto.listProducers, () => ({ resultado: { listaProdutor: CAR_MAKERS } })),
  answer(auto.listModels, ({ body }) => ({
    listaModelo: CARS.filter(({ maker }) => maker === Number(body.codigoProdutor)).map(({ code, model }) => ({
      codigoMarca: code,
      textoModelo: model,
    })),
  })),
  answer(
    auto.consultVehicleQuoteInsuranceRequest,
    ({ body, bank, customer }) => ({ codigoMarcaVeiculo: findQuote(bank, customer, body).car?.code }),
    { fields: { codigoItemCotacaoSeguro: 1 } },
  ),
  answer(
    auto.queryVehicleDataIncludeRequest,
    ({ body, bank, customer }) => {
      const quote = findQuote(bank, customer, body);
      const isKnown = CARS.some(({ code, maker }) => code === body.codigoMarca && maker === Number(body.codigoProdutor));
      if (!isKnown) throw refuse(422, 'Veículo não encontrado');
      quote.car = { code: body.codigoMarca, made: body.anoProdutor, model: body.anoModelo };
      return { indicadorSucesso: 'S' };
    },
    { fields: { ...QUOTED, codigoMarca: ANY, codigoProdutor: ANY, anoModelo: ANY, anoProdutor: ANY } },
  ),
  answer(
    auto.quoteDataSearchVehicle,
    ({ body, bank, customer }) => {
      const { name, made, model, fuel, value } = carOf(bank, findQuote(bank, customer, body));
      return {
        textoVeiculo: name,
        anoProdutor: made,
        anoModelo: model,
        textoCombustivel: fuel,
        valorVeiculo: reais(value),
        listaQuestao: DRIVER_QUESTIONS,
      };
    },
    { fields: { ...QUOTED, codigoItemCotacaoSeguro: 1 } },
  ),

  answer(auto.listGarageAndResidenceTypes, () => ({
    listaTipoGaragem: options(GARAGES, 'codigoTipoGaragem', 'textoTipoGaragem'),
    listaTipoResidencia: options(RESIDENCES, 'codigoTipoResidencia', 'textoTipoResidencia'),
  })),
  answer(auto.consultAddress, ({ customer }) => ({ numeroCep: addressesOf(customer).at(0)?.numeroCep })),
  answer(
    auto.calculatePlans,
    ({ body, bank, customer }) => {
      const quote = findQuote(bank, customer, body);
      if (quote.isHired || bank.clock.now().getTime() - quote.madeAt.getTime() > VALID_DAYS * DAY) {
        return { listaCotacao: [], textoMensagemNovaProposta: 'Esta cotação não vale mais. Deseja começar uma nova?' };
      }
      const isYoung = body.listaResposta.some(
        (reply) => reply.codigoQuestaoQuestionario === YOUNG_DRIVER && reply.textoResposta === 'S',
      );
      quote.risk = (body.codigoTipoGaragem === NO_GARAGE ? 15 : 0) + (isYoung ? 20 : 0);
      const messages = ['Cotação realizada'];
      if (carOf(bank, quote).age > 10) messages.push('Para carros com mais de 10 anos, as peças podem ser recondicionadas.');
      return {
        listaCotacao: AUTO_PLANS.map(({ name }, place) => ({
          numeroCotacaoSeguradora: `${insurerNumber(quote)}${place + 1}`,
          textoDescricaoPlano: name,
          valorPremioTotal: reais(premiumOf(bank, quote, place)),
          codigoTipoPlano: place + 1,
          listaCobertura: coveragesOf(bank, quote, place),
        })),
        listaDadoExecucao: messages.map((textoMensagemRetorno) => ({ textoMensagemRetorno })),
      };
    },
    { fields: { ...QUOTED, numeroCep: ANY } },
  ),

  answer(auto.listUfRequest, () => {
    const states = [...new Set(addresses.map(({ siglaUf }) => siglaUf))].sort();
    return { dadosSaida: { listaSaida: states.map((siglaUf, place) => ({ codigoUf: place + 1, nomeUf: siglaUf, siglaUf })) } };
  }),
  answer(auto.listMunicipiosRequest, ({ body: { siglaUf, nmMun } }) => {
    const here = addresses.filter((each) => each.siglaUf === siglaUf);
    const cities = [...new Map(here.map((each) => [each.textoMunicipioEndereco, each.codigoMunicipio]))].sort();
    const from = cities.filter(([name]) => name >= nmMun);
    const page = from.slice(0, CITY_PAGE).map(([name, cdMun]) => ({ cdMun, nmMun: name }));
    return {
      controle: { qtRegistros: page.length },
      saida: { sai: [...page, ...Array(CITY_PAGE - page.length).fill({ cdMun: 0, nmMun: '' })] },
      entradaRechamada: { rechamada: { eo304NmMun: from.at(CITY_PAGE)?.[0] ?? 'ZZ' } },
    };
  }),
  answer(auto.listStreets, ({ body }) => ({
    listaLogradouro: addresses
      .filter(
        ({ codigoMunicipio, textoLogradouro }) =>
          codigoMunicipio === body.codigoMunicipio && textoLogradouro.toUpperCase().includes(body.nomeLogradouro),
      )
      .map((each, place) => ({
        numeroLogradouroResposta: String(place + 1),
        nomeLogradouro: each.textoLogradouro || each.textoMunicipioEndereco,
        nomeBairro: each.textoBairro,
        numeroCep: each.numeroCep,
      })),
  })),

  answer(
    auto.changeProposalRequest,
    ({ body, bank, customer }) => {
      const quote = findQuote(bank, customer, body);
      const isOffered = body.numeroCotacaoSeguradoraOferta === `${insurerNumber(quote)}${body.codigoOfertaCoberturaSeguro}`;
      if (!isOffered) throw refuse(422, 'Plano não encontrado');
      quote.plan = body.codigoOfertaCoberturaSeguro - 1;
      return { indicadorSucesso: 'S' };
    },
    { fields: QUOTED },
  ),
  answer(
    auto.proposalRequest,
    ({ body, bank, customer }) => {
      const quote = findQuote(bank, customer, body);
      const deductible = reais(deductibleOf(bank, quote));
      const premium = premiumOf(bank, quote);
      const glass = reais(25_000);
      const item = {
        listaCobertura: [
          { codigoDetalhamentoFranquia: 2, textoDetalhamentoFranquia: 'Vidros e faróis', valorFranquia: glass },
          { codigoDetalhamentoFranquia: 1, textoDetalhamentoFranquia: 'Casco', valorFranquia: deductible },
        ],
      };
      return {
        dadosCotacao: {
          resultado: {
            cotacao: { item, textoDescricaoFranquia: 'Franquia total', valorFranquiaTotal: deductible + glass },
          },
        },
        formaPagamento: {
          codigoParcela: 10,
          valorParcela: reais(premium / 10),
          valorPremioTotal: reais(premium),
          textoTipoCobranca: 'Cartão de crédito',
        },
      };
    },
    { fields: { ...QUOTED, codigoVersao: VERSION } },
  ),

  answer(
    auto.insuranceDataConsultRequest,
    ({ body, bank, customer }) => {
      const quote = findQuote(bank, customer, body);
      return {
        dadosVeiculo: {
          textoVeiculo: `${carOf(bank, quote).name} ${quote.car?.model}`,
          textoPlaca: quote.plate,
          textoChassi: quote.chassis,
        },
        dadosCotacao: {
          listaQuestao: PAPERS_QUESTIONS,
          listaSeguradora: options(INSURERS, 'codigoSeguradora', 'textoSeguradora'),
          seguroAnterior: quote.former,
        },
      };
    },
    { fields: QUOTED },
  ),
  answer(
    auto.includeInsuranceData,
    ({ body, bank, customer }) => {
      const quote = findQuote(bank, customer, body);
      if (!/^[a-z\d]{17}$/i.test(body.textoChassi.trim())) {
        throw refuse(422, 'Chassi inválido', { providencia: 'Confira os 17 caracteres no documento do carro.' });
      }
      quote.chassis = body.textoChassi.trim().toUpperCase();
      quote.plate = body.textoPlaca.trim().toUpperCase();
      return { indicadorSucesso: 'S' };
    },
    { fields: QUOTED },
  ),
  answer(
    auto.includePreviousInsurance,
    ({ body, bank, customer }) => {
      findQuote(bank, customer, body).former = body;
      return { indicadorSucesso: 'S' };
    },
    { fields: { ...QUOTED, indicadorSeguroAnterior: ANY } },
  ),

  answer(auto.formOfPaymentConsultRequest, ({ body, bank, customer }) => {
    const quote = findQuote(bank, customer, body);
    return {
      dadosVeiculo: { textoVeiculo: carOf(bank, quote).name },
      listaFormaPagamento: {
        listaParcelas: instalmentsOf(premiumOf(bank, quote)).map(({ amount, interest, ...each }) => ({
          ...each,
          valorParcela: reais(amount),
          valorEntradaPremio: reais(amount),
          valorJuro: interest,
        })),
      },
    };
  }),
  answer(
    auto.listPlasticRequest,
    ({ customer, bank }) => ({
      listaPlasticos: payersOf(customer).cards.map(({ brand, number, holder }) => ({
        textoNomeOperadoraCartao: brand,
        numeroPlastico: number,
        codigoTipoCartao: ['VISA', 'MASTERCARD', 'ELO', 'AMEX'].indexOf(brand) + 1,
        nomePersonalizadoPortador: holder.name.toUpperCase(),
        numeroMesValidadeCartaoCredito: 12,
        numeroAnoValidadeCartaoCredito: bank.clock.now().getFullYear() + 4,
        codigoAdministradorCartao: 1,
      })),
    }),
    { fields: { ...QUOTED, codigoVersao: VERSION, codigoCobranca: 8 } },
  ),
  answer(auto.listarItensParametroSeguridadeRequest, ({ body }) => ({
    matrizRegistro: options(CARD_LISTS[body.codigoTipoParametro] ?? [], 'matrizCodigoItem', 'matrizTextoDescricaoItem'),
  })),
  // A line of the insurer's help texts is short.
  answer(
    auto.listMessageHelp,
    () => ({
      listaAjuda: [
        { listaTextoLinha: [`https://${HOSTS.DRAXEL_SERVER}`, '/documentos/tervida/'] },
        { listaTextoLinha: [CONDITIONS] },
      ],
    }),
    { fields: { nomeMapa: 'SVLMACNG' } },
  ),

  answer(
    auto.sendPlastic,
    ({ body, bank, customer, password: _signed }) => {
      const card = payersOf(customer).cards.find(({ number }) => number === body.numeroCartaoCredito);
      const elsewhere = `Cartão de outro banco, final ${body.numeroCartaoCredito.slice(-4)}`;
      return hire(bank, customer, body, card ? { card } : { elsewhere });
    },
    {
      fields: {
        ...QUOTED,
        codigoPagamento: PAYMENT_CODES.card,
        codigoTipoCartaoCredito: ANY,
        nomeTitularCartaoCredito: ANY,
        numeroAnoValidadeCartaoCredito: ANY,
        numeroMesValidadeCartaoCredito: ANY,
        codigoIdentificadorAdmCartao: ANY,
        indicadorEfetivacaoPendenciaBonus: 'N',
      },
    },
  ),
  answer(
    auto.includeChooseDebitDayRequest,
    ({ body, bank, customer, account, password: _signed }) => {
      if (body.diaDebito !== body.diaPreferencial) throw refuse(422, 'Dia de débito inválido');
      return hire(bank, customer, body, { account, day: body.diaDebito });
    },
    { fields: { ...QUOTED, codigoPagamento: PAYMENT_CODES.account, indicadorEfetivacaoPendenciaBonus: 'N' } },
  ),
  answer(auto.listInspectionPlaces, () => ({
    listaPosto: INSPECTION_PLACES.map(([nomePosto, textoEndereco, textoTelefone]) => ({
      nomePosto,
      textoEndereco,
      textoTelefone,
      textoHorario: 'Segunda a sexta, das 8h às 18h',
    })),
  })),

  storedDocument(CONDITIONS, 'Condições gerais: seguro auto', [
    'O seguro vale por um ano, em todo o território nacional.',
    ...AUTO_PLANS.map(({ name, deductible }) => `${name}: franquia de ${deductible}% do valor do carro.`),
  ]),
];

export const menu: MenuEntry[] = [
  {
    group: 'Seguros',
    place: 30,
    text: 'Seguro auto',
    description: 'Cote e contrate',
    screen: 'AutoInsuranceQuote',
    kinds: ['PF', 'NC'],
  },
];
