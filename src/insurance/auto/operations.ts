/*
 * Declares the insurer's requests for selling car insurance, from starting a quote to finding an
 * inspection place. Each one is a typed function that ties a path to the shape of its body and
 * answer, and some reshape the answer before callers see it. The answer that starts a quote
 * supplies the identifiers that later requests repeat. Requests that alter the quote are marked as
 * draft changes, while the two that hire are marked as signed.
 */
import { having } from '@/core/request';
import type { FoundAddress } from '@/journeys/address/operations';
import { autoSystem } from '../kit/systems';
import type {
  CardHiring,
  ContactBody,
  Cotacao,
  Cotacoes,
  CustomerContacts,
  DebitHiring,
  Hired,
  InspectionPlace,
  InsuranceData,
  PreviousInsurance,
  QuoteDetail,
  QuoteKey,
  QuoteNumber,
  StartedQuote,
  WireCard,
  WireInstalment,
  WireProposal,
  WireReply,
  WireStreet,
  WireVehicle,
} from './records';

const { post } = autoSystem;
/**
 * Shared by the requests that write to a quote which isn't hired yet. Searches and lookups go
 * without it.
 */
const draft = { changes: 'draft' } as const;

type TheCar = { codigoItemCotacaoSeguro: number };

/** The quotes that the customer can still accept. */
export const listStartedQuotes = post<void, StartedQuote[], { listaCotacao?: StartedQuote[] }>('v1/cotacao/listar', {
  // Callers get a plain list, which is empty if the answer has none. The check after hiring relies
  // on this, as it goes through the list directly.
  read: ({ listaCotacao = [] }) => listaCotacao,
});
export const detailQuotesRequest = post<QuoteNumber, QuoteDetail>('v1/cotacao/detalhar');

export const searchInformationOfCostumesRequest = post<void, CustomerContacts>('v1/listar-emails-validados-cliente/consultar', {
  empty: 'Erro ao carregar listar de Emails Validados Cliente.',
});
/** Starts a quote. What else the insurer answers isn't kept, because the quote is sent back with later requests. */
export const sendCustomerData = post<ContactBody, Cotacao>('v1/cotacao/contato/incluir', {
  ...draft,
  // Names the three fields explicitly, so anything else in the answer is dropped and can't end up
  // in the body of a later request.
  read: ({ numeroSequencialCotacao, numeroCotacaoSeguradora, codigoVersao }) => ({
    numeroSequencialCotacao,
    numeroCotacaoSeguradora,
    codigoVersao,
  }),
});

interface Producer {
  codigoProdutor: number;
  textoProdutor: string;
}
export const listProducers = post<void, Producer[], { resultado: { listaProdutor: Producer[] } }>('v1/veiculo/produtor/listar', {
  // Unlike the list of started quotes, this has no default: an answer without resultado makes it
  // throw.
  read: ({ resultado }) => resultado.listaProdutor,
});
/**
 * The producer's code is a text here and in the request that adds the vehicle, although
 * listProducers returns it as a number, so callers have to convert it.
 */
export const listModels = post<{ codigoProdutor: string }, { listaModelo?: { codigoMarca: number; textoModelo: string }[] }>(
  'v1/veiculo/modelo/listar',
);
export const consultVehicleQuoteInsuranceRequest = post<QuoteNumber & TheCar, { codigoMarcaVeiculo?: number }>(
  'v1/cotacao/veiculo/consultar',
);
export const queryVehicleDataIncludeRequest = post<
  QuoteKey & { codigoMarca: number; codigoProdutor: string; anoModelo: number; anoProdutor: number }
>('v1/cotacao/veiculo/incluir', draft);
export const quoteDataSearchVehicle = post<QuoteKey & TheCar, WireVehicle>('v1/cotacao/veiculo/dados');

/**
 * The codes chosen from these lists go back to the insurer with calculatePlans.
 */
export const listGarageAndResidenceTypes = post<
  QuoteNumber,
  {
    listaTipoGaragem: { codigoTipoGaragem: number; textoTipoGaragem: string }[];
    listaTipoResidencia: { codigoTipoResidencia: number; textoTipoResidencia: string }[];
  }
>('v1/cotacao/garagem-residencia/listar');
/**
 * The postcode may be absent from a successful answer, so callers must handle that as well as a
 * failure.
 */
export const consultAddress = post<QuoteNumber, Partial<Pick<FoundAddress, 'numeroCep'>>>('v1/cotacao/endereco/consultar');
/** Calculates the quote. If the insurer needs a new one, the answer contains the reason. */
export const calculatePlans = post<
  QuoteKey & {
    /**
     * The postcode is a text, which keeps leading zeros. The two type codes are optional because
     * those questions aren't asked in the pilot.
     */
    numeroCep: string;
    codigoTipoGaragem?: number;
    codigoTipoResidencia?: number;
    listaResposta: WireReply[];
  },
  Partial<Cotacoes> & { textoMensagemNovaProposta?: string }
>('v1/cotacao/condutor/incluir', draft);

export const listUfRequest = post<void, { dadosSaida: { listaSaida: { codigoUf: number; nomeUf: string; siglaUf: string }[] } }>(
  'v1/endereco/uf/listar',
);
/** Returns the cities starting with this name. The last page is filled up with empty entries. */
export const listMunicipiosRequest = post<
  { siglaUf: string; nmMun: string },
  {
    /**
     * The count covers the real entries, while sai may also hold blank ones. The last field names
     * the city at which the next page starts, and it goes into nmMun of the next request.
     */
    controle: { qtRegistros: number };
    saida: { sai: { cdMun: number; nmMun: string }[] };
    entradaRechamada: { rechamada: { eo304NmMun: string } };
  }
>('v1/endereco/municipio/listar');
export const listStreets = post<
  { siglaUf: string; codigoMunicipio: number; nomeLogradouro: string },
  { listaLogradouro?: WireStreet[] }
>('v1/endereco/logradouro/listar');

export const changeProposalRequest = post<
  QuoteKey & { numeroCotacaoSeguradoraOferta: string; codigoOfertaCoberturaSeguro: number }
>('v1/proposta/alterar', draft);
/**
 * Takes the whole Cotacao, including the version, where most requests for a quote manage with its
 * number or key.
 */
export const proposalRequest = post<Cotacao, WireProposal>('v1/proposta/consultar');

export const insuranceDataConsultRequest = post<QuoteKey, InsuranceData>('v1/cotacao/dados-seguro/consultar');
export const includeInsuranceData = post<QuoteKey & { textoPlaca: string; textoChassi: string; listaResposta: WireReply[] }>(
  'v1/cotacao/dados-seguro/incluir',
  draft,
);
export const includePreviousInsurance = post<QuoteKey & PreviousInsurance>('v1/cotacao/seguro-anterior/incluir', draft);

/**
 * Each level of the answer may be missing, so callers need a fallback down to the list of
 * instalments.
 */
export const formOfPaymentConsultRequest = post<
  QuoteNumber,
  { dadosVeiculo?: object; listaFormaPagamento?: { listaParcelas?: WireInstalment[] } }
>('v1/pagamento/formas/consultar');
export const listPlasticRequest = post<Cotacao & { codigoCobranca: number }, { listaPlasticos?: WireCard[] }>(
  'v1/pagamento/cartoes/listar',
);
export const listarItensParametroSeguridadeRequest = post<
  { codigoTipoParametro: number },
  { matrizRegistro?: { matrizCodigoItem: number; matrizTextoDescricaoItem: string }[] }
>('v1/parametro/itens/listar');
/**
 * Each help entry is split into lines, and it's up to the caller to join them in the order
 * received.
 */
export const listMessageHelp = post<{ nomeMapa: string }, { listaAjuda?: { listaTextoLinha?: string[] }[] }>(
  'v1/parametro/ajuda/listar',
);

/**
 * Shared by both ways of paying, so they can't drift apart. Callers pass the customer's password
 * as a second argument after the body. The proposal's number matters because the success screen
 * and the inspection places depend on it.
 */
const hiring = { signed: true, ...having('numeroProposta') };
export const sendPlastic = post<CardHiring, Hired>('v1/proposta/cartao/contratar', hiring);
export const includeChooseDebitDayRequest = post<DebitHiring, Hired>('v1/proposta/debito/contratar', hiring);

/**
 * Needs the number of a proposal, so it can be called once the insurance has been hired.
 */
export const listInspectionPlaces = post<{ numeroProposta: number }, { listaPosto?: InspectionPlace[] }>(
  'v1/vistoria/postos/listar',
);
