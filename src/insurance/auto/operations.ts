import { listIn, withMembers } from '@/core/request';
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
const draft = { changes: 'draft' } as const;

type TheCar = { codigoItemCotacaoSeguro: number };

const coverageTexts = { textoDescricaoCobertura: '', textoDescricaoOpcao: '' } as const;

export const listStartedQuotes = post<void, { listaCotacao?: StartedQuote[] }>('v1/cotacao/listar', {
  list: 'listaCotacao',
  texts: { listaCotacao: [{ dadosVeiculo: { textoVeiculo: '', textoTipoFranquiaSeguro: '' } }] },
});
export const detailQuotesRequest = post<QuoteNumber, QuoteDetail>('v1/cotacao/detalhar', {
  texts: {
    cotacaoSeguro: { dadoResposta: { textoCodigoOfertaCoberturaSeguro: '' } },
    coberturas: { listaCotacao: [coverageTexts] },
  },
});

export const searchInformationOfCostumesRequest = post<void, CustomerContacts>('v1/listar-emails-validados-cliente/consultar', {
  empty: 'Erro ao carregar listar de Emails Validados Cliente.',
});
/** Starts a quote. What else the insurer answers isn't kept, because the quote is sent back with later requests. */
export const sendCustomerData = post<ContactBody, Cotacao, Cotacao>('v1/cotacao/contato/incluir', {
  ...draft,
  read: ({ numeroSequencialCotacao, numeroCotacaoSeguradora, codigoVersao }) => ({
    numeroSequencialCotacao,
    numeroCotacaoSeguradora,
    codigoVersao,
  }),
});

export const listProducers = post<void, { resultado: { listaProdutor: { codigoProdutor: number; textoProdutor: string }[] } }>(
  'v1/veiculo/produtor/listar',
  { texts: { resultado: { listaProdutor: [{ textoProdutor: '' }] } } },
);
interface Model {
  codigoMarca: number;
  textoModelo: string;
}
const modelIn: (model: object) => Model = withMembers({
  codigoMarca: /^codigo(?!produtor|tipo)/i,
  textoModelo: /^(texto|nome|descricao)(?!marca|produtor)/i,
});
export const listModels = post<{ codigoProdutor: string }, Model[], Record<string, object[]>>('v1/veiculo/modelo/listar', {
  read: (answer) => listIn(answer).map(modelIn),
});
export const consultVehicleQuoteInsuranceRequest = post<QuoteNumber & TheCar, { codigoMarcaVeiculo?: number }>(
  'v1/cotacao/veiculo/consultar',
);
export const queryVehicleDataIncludeRequest = post<
  QuoteKey & { codigoMarca: number; codigoProdutor: string; anoModelo: number; anoProdutor: number }
>('v1/cotacao/veiculo/incluir', draft);
export const quoteDataSearchVehicle = post<QuoteKey & TheCar, WireVehicle>('v1/cotacao/veiculo/dados', { list: 'listaQuestao' });

interface PlaceType {
  codigo: number;
  texto: string;
}
const placeTypeIn: (type: object) => PlaceType = withMembers({ codigo: /^codigo/i, texto: /^(texto|nome|descricao)/i });
export const listGarageAndResidenceTypes = post<
  QuoteNumber,
  { garages: PlaceType[]; residences: PlaceType[] },
  Record<string, object[]>
>('v1/cotacao/garagem-residencia/listar', {
  read(answer) {
    const { garages = [], residences = [] } = withMembers({ garages: /garage/i, residences: /residencia|moradia/i })(answer);
    return { garages: garages.map(placeTypeIn), residences: residences.map(placeTypeIn) };
  },
});
export const consultAddress = post<QuoteNumber, { numeroCep?: string | number }>('v1/cotacao/endereco/consultar');
/** Calculates the quote. If the insurer needs a new one, the answer contains the reason. */
export const calculatePlans = post<
  QuoteKey & {
    numeroCep: string;
    codigoTipoGaragem?: number;
    codigoTipoResidencia?: number;
    listaResposta: WireReply[];
  },
  Cotacoes & { textoMensagemNovaProposta?: string }
>('v1/cotacao/condutor/incluir', { ...draft, texts: { listaCotacao: [{ listaCobertura: [coverageTexts] }] } });

export const listUfRequest = post<void, { dadosSaida: { listaSaida: { codigoUf: number; nomeUf: string; siglaUf: string }[] } }>(
  'v1/endereco/uf/listar',
);
/** Returns the cities starting with this name. The last page is filled up with empty entries. */
export const listMunicipiosRequest = post<
  { siglaUf: string; nmMun: string },
  {
    controle: { qtRegistros: number };
    saida: { sai: { cdMun: number; nmMun: string }[] };
    entradaRechamada?: { rechamada?: { eo304NmMun?: string } };
  }
>('v1/endereco/municipio/listar');
export const listStreets = post<
  { siglaUf: string; codigoMunicipio: number; nomeLogradouro: string },
  { listaLogradouro?: WireStreet[] }
>('v1/endereco/logradouro/listar', { list: 'listaLogradouro', texts: { listaLogradouro: [{ numeroLogradouroResposta: '' }] } });

export const changeProposalRequest = post<
  QuoteKey & { numeroCotacaoSeguradoraOferta: string; codigoOfertaCoberturaSeguro: number }
>('v1/proposta/alterar', draft);
export const proposalRequest = post<Cotacao, WireProposal>('v1/proposta/consultar', {
  texts: { formaPagamento: { textoTipoCobranca: '' } },
});

export const insuranceDataConsultRequest = post<QuoteKey, InsuranceData>('v1/cotacao/dados-seguro/consultar');
export const includeInsuranceData = post<QuoteKey & { textoPlaca: string; textoChassi: string; listaResposta: WireReply[] }>(
  'v1/cotacao/dados-seguro/incluir',
  draft,
);
export const includePreviousInsurance = post<QuoteKey & PreviousInsurance>('v1/cotacao/seguro-anterior/incluir', draft);

export const formOfPaymentConsultRequest = post<
  QuoteNumber,
  { dadosVeiculo?: object; listaFormaPagamento?: { listaParcelas?: WireInstalment[] } }
>('v1/pagamento/formas/consultar');
export const listPlasticRequest = post<Cotacao & { codigoCobranca: number }, { listaPlasticos?: WireCard[] }>(
  'v1/pagamento/cartoes/listar',
  // The card's number goes back with the order as it came, even if it's no text.
  { list: 'listaPlasticos', texts: { listaPlasticos: [{ textoNomeOperadoraCartao: '' }] } },
);
export const listarItensParametroSeguridadeRequest = post<
  { codigoTipoParametro: number },
  { matrizRegistro?: { matrizCodigoItem: number; matrizTextoDescricaoItem: string }[] }
>('v1/parametro/itens/listar', { list: 'matrizRegistro' });
export const listMessageHelp = post<{ nomeMapa: string }, { listaAjuda?: { listaTextoLinha: string[] }[] }>(
  'v1/parametro/ajuda/listar',
  { list: 'listaAjuda' },
);

/** The insurer may call the proposal's number, and whether the car has to be inspected, something else. */
const hiring = {
  signed: true,
  read: withMembers({ numeroProposta: /^(numero|codigo|id).*proposta/i, indicadorVistoria: /vistoria/i }),
};
export const sendPlastic = post<CardHiring, Hired, object>('v1/proposta/cartao/contratar', hiring);
export const includeChooseDebitDayRequest = post<DebitHiring, Hired, object>('v1/proposta/debito/contratar', hiring);

const inspectionPlaceIn: (place: object) => InspectionPlace = withMembers({
  nomePosto: /^(nome|texto|descricao)(?!.*(endereco|logradouro|horario|telefone))/i,
  textoEndereco: /endereco|logradouro/i,
  textoHorario: /horario/i,
  textoTelefone: /telefone/i,
});
export const listInspectionPlaces = post<{ numeroProposta: number }, InspectionPlace[], Record<string, object[]>>(
  'v1/vistoria/postos/listar',
  { read: (answer) => listIn(answer).map(inspectionPlaceIn) },
);
