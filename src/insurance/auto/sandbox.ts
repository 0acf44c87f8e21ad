/*
 * Plays the insurer for car quotes in the sandbox, by computing each reply from the request, the
 * bank and the customer. The shared state is the customer's list of quotes: sendCustomerData adds
 * one, and later requests find it and fill in the car, the risk, the chosen plan, the papers and
 * the former insurance. The order matters, because the car must be known before the plans are
 * priced, and a plan is chosen by the offer number that calculatePlans gave out.
 */
import { ANY, type Answer, answer, contactTextsOf, isTaken, type MenuEntry, mainAddressOf, reais, refuse } from '@/sandbox';
import {
  AUTO_PLANS,
  CAR_MAKERS,
  CARS,
  DRIVER_QUESTIONS,
  GARAGES,
  GLASS_DEDUCTIBLE,
  INSURERS,
  listed,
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
  GLASS,
  insurerNumber,
  isExpired,
  premiumOf,
  QUOTED,
  quotesOf,
  VERSION,
} from './quotes/sandbox';

/** In years. */
const OLDEST_CAR = 20;

/**
 * The list of started quotes holds only those with a risk, which calculatePlans sets. The check is
 * against undefined, because a risk of 0 is a normal result. Quotes that are taken or expired are
 * left out.
 */
export const answers: Answer[] = [
  answer(auto.listStartedQuotes, ({ bank, customer }) => ({
    listaCotacao: quotesOf(bank, customer)
      .filter((quote) => quote.risk !== undefined && !isTaken(customer, quote) && !isExpired(bank, quote))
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
    // The plan is an index into AUTO_PLANS and starts at 0, so there is a plan name to show even
    // before the customer has chosen.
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
    // The phone texts start with a two-digit area code. '11987654321' has 11 digits, so it gets
    // line code 3, which the contact screens accept as mobile, with area code 11 and number
    // 987654321. A text of 10 digits gets code 1, and those screens leave it out.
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
    ({ bank, customer, body }) => {
      // Numbers run from 1 for each customer: with two quotes in the list, the next one is 3. This
      // relies on quotes staying in the list, because removing one would let a number occur twice.
      const quotes = quotesOf(bank, customer);
      const contact = { email: body.email, phone: `${body.codigoDddTelefoneContato}${body.numeroTelefoneContatoProposta}` };
      // The car, the risk and the papers are still missing here. Later requests add them to this
      // same object.
      const quote: AutoQuote = { number: quotes.length + 1, madeAt: bank.clock.now(), plan: 0, contact };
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
      // The check comes before any change, so a refused car leaves the quote as it was.
      const quote = findQuote(bank, customer, body);
      // The model must belong to the given maker. A known code with another maker is refused too.
      const isKnown = CARS.some(({ code, maker }) => code === body.codigoMarca && maker === Number(body.codigoProdutor));
      if (!isKnown) throw refuse(422, 'Veículo não encontrado');
      const car = { code: body.codigoMarca, made: body.anoProdutor, model: body.anoModelo };
      // Comparing the texts works because both objects were built here with the same order of
      // keys. A quote without a car counts as different.
      const isOther = JSON.stringify(car) !== JSON.stringify(quote.car);
      // Another car, or the same one with another year, clears the plate and chassis, since they
      // belonged to the earlier car. Sending the same car again keeps them, because spreading
      // false adds nothing.
      Object.assign(quote, { car }, isOther && { plate: undefined, chassis: undefined });
      return { indicadorSucesso: 'S' };
    },
    { fields: { ...QUOTED, codigoMarca: ANY, codigoProdutor: ANY, anoModelo: ANY, anoProdutor: ANY } },
  ),
  answer(
    auto.quoteDataSearchVehicle,
    ({ body, bank, customer }) => {
      // The questions about the driver travel with the car's data. The screen that shows the car
      // passes them on to the draft.
      const { name, fuel, value } = carOf(bank, findQuote(bank, customer, body));
      return {
        textoVeiculo: name,
        textoCombustivel: fuel,
        valorVeiculo: reais(value),
        listaQuestao: DRIVER_QUESTIONS,
      };
    },
    { fields: { ...QUOTED, codigoItemCotacaoSeguro: 1 } },
  ),

  answer(auto.listGarageAndResidenceTypes, () => ({
    listaTipoGaragem: listed(GARAGES, 'codigoTipoGaragem', 'textoTipoGaragem'),
    listaTipoResidencia: listed(RESIDENCES, 'codigoTipoResidencia', 'textoTipoResidencia'),
  })),
  answer(auto.consultAddress, ({ customer }) => ({ numeroCep: mainAddressOf(customer)?.numeroCep })),
  answer(
    auto.calculatePlans,
    ({ body, bank, customer }) => {
      // Every case without an offer is answered with an empty list and a message instead of a
      // refusal. Both early returns come before the risk is set, so they leave an earlier risk
      // unchanged.
      const quote = findQuote(bank, customer, body);
      if (isTaken(customer, quote) || isExpired(bank, quote)) {
        return { listaCotacao: [], textoMensagemNovaProposta: 'Esta cotação não vale mais. Deseja começar uma nova?' };
      }
      const { age } = carOf(bank, quote);
      // A car of exactly 20 years still gets plans, while one of 21 gets none. If it was never
      // priced before, its quote has no risk and so doesn't appear among the started quotes.
      if (age > OLDEST_CAR) {
        const messages = ['Cotação realizada', `A Tervida aceita carros com até ${OLDEST_CAR} anos de fabricação.`];
        return { listaCotacao: [], listaDadoExecucao: messages.map((textoMensagemRetorno) => ({ textoMensagemRetorno })) };
      }
      // One matching reply is enough, wherever it stands in the list.
      const isYoung = body.listaResposta.some(
        (reply) => reply.codigoQuestaoQuestionario === YOUNG_DRIVER && reply.textoResposta === 'S',
      );
      // No garage adds 15 and a young driver adds 20, so both together give 35 and neither gives
      // 0. The risk is replaced, not added to, so calculating again with other answers doesn't
      // pile up. It is stored before the plans below are priced.
      quote.risk = (body.codigoTipoGaragem === NO_GARAGE ? 15 : 0) + (isYoung ? 20 : 0);
      const messages = ['Cotação realizada'];
      // A car of 10 years gets only the first message, and one of 11 to 20 years gets both.
      if (age > 10) messages.push('Para carros com mais de 10 anos, as peças podem ser recondicionadas.');
      // Plan codes start at 1, while places in AUTO_PLANS start at 0. The offer number is the
      // insurer's number followed by the plan code, so the second plan ends in 2.
      // changeProposalRequest rebuilds this number and must be kept in step.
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

  answer(
    auto.changeProposalRequest,
    ({ body, bank, customer }) => {
      const quote = findQuote(bank, customer, body);
      // The offer number must fit both this quote and the given plan code. An offer from another
      // quote, or a code that differs from the end of the number, is refused.
      const isOffered = body.numeroCotacaoSeguradoraOferta === `${insurerNumber(quote)}${body.codigoOfertaCoberturaSeguro}`;
      if (!isOffered) throw refuse(422, 'Plano não encontrado');
      // Turns the code back into an index: code 3 selects AUTO_PLANS[2].
      quote.plan = body.codigoOfertaCoberturaSeguro - 1;
      return { indicadorSucesso: 'S' };
    },
    { fields: QUOTED },
  ),
  answer(
    auto.proposalRequest,
    ({ body, bank, customer }) => {
      // The proposal follows the plan stored on the quote, so changeProposalRequest has to come
      // first if the customer wants another plan than the first.
      const quote = findQuote(bank, customer, body);
      const deductible = reais(deductibleOf(bank, quote));
      const premium = premiumOf(bank, quote);
      // For a plan without glass cover, 0 both drops the line from the list below and leaves the
      // total unchanged. With amounts of 2000 for the car and 300 for glass, the total is 2300.
      const glass = AUTO_PLANS[quote.plan].glass ? reais(GLASS_DEDUCTIBLE) : 0;
      const item = {
        listaCobertura: [
          ...(glass ? [{ codigoDetalhamentoFranquia: 2, textoDetalhamentoFranquia: GLASS, valorFranquia: glass }] : []),
          { codigoDetalhamentoFranquia: 1, textoDetalhamentoFranquia: 'Casco', valorFranquia: deductible },
        ],
      };
      // The premium is split into ten instalments, and the division is done before the amount is
      // converted.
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
      // The plate and chassis are undefined until includeInsuranceData stores them, and again
      // after a change of car. The former insurance is undefined until includePreviousInsurance
      // has been called, which previousInsurancePages covers with a default.
      const quote = findQuote(bank, customer, body);
      return {
        dadosVeiculo: {
          textoPlaca: quote.plate,
          textoChassi: quote.chassis,
        },
        dadosCotacao: {
          listaQuestao: PAPERS_QUESTIONS,
          listaSeguradora: listed(INSURERS, 'codigoSeguradora', 'textoSeguradora'),
          seguroAnterior: quote.former,
        },
      };
    },
    { fields: QUOTED },
  ),
  answer(
    auto.includeInsuranceData,
    ({ body, bank, customer }) => {
      // Both checks run before either value is stored, so a wrong plate doesn't leave a new
      // chassis behind.
      const quote = findQuote(bank, customer, body);
      // Takes exactly 17 letters or digits in either case. Spaces around them don't count.
      if (!/^[a-z\d]{17}$/i.test(body.textoChassi.trim())) {
        throw refuse(422, 'Chassi inválido', { providencia: 'Confira os 17 caracteres no documento do carro.' });
      }
      // The plate may be left empty. Otherwise both the old and the newer pattern pass, such as
      // ABC1234, abc-1234 and ABC1D23.
      if (body.textoPlaca.trim() && !/^[a-z]{3}-?\d[a-z\d]\d{2}$/i.test(body.textoPlaca.trim())) {
        throw refuse(422, 'Placa inválida', { providencia: 'Confira as 3 letras e os 4 caracteres que vêm depois.' });
      }
      // Stored in capitals and without outer spaces. A typed hyphen stays, so 'abc-1234' becomes
      // 'ABC-1234'.
      quote.chassis = body.textoChassi.trim().toUpperCase();
      quote.plate = body.textoPlaca.trim().toUpperCase();
      return { indicadorSucesso: 'S' };
    },
    { fields: QUOTED },
  ),
  answer(
    auto.includePreviousInsurance,
    ({ body, bank, customer }) => {
      // Replaces the stored answers as a whole instead of merging them. After a change to 'N', the
      // earlier insurer and class are therefore gone.
      findQuote(bank, customer, body).former = body;
      return { indicadorSucesso: 'S' };
    },
    { fields: { ...QUOTED, indicadorSeguroAnterior: ANY } },
  ),
];

/**
 * The screen name must equal a key of autoEntry in screens.ts.
 */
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
