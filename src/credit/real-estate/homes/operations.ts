import { gateway } from '@/core/request';
import { isNo } from '@/core/text';
import { onAnyPath, withKey } from '../entry';
import { record } from '../record';

const imb = gateway('imb');

/** A home that the customer is buying, finished or not. */
export interface Home {
  numeroContrato: string;
  nomeEmpreendimento: string;
  textoUnidade?: string;
  /** "S" if the bank finances it. */
  indicadorFinanciamento: string;
}
/** Questions about a home contain its whole record from the list, because only the bank knows what identifies it. */
export type HomeKey = Partial<Home>;

export const listHomes = imb.post<void, { listaImoveis?: Home[] }>('v1/imoveis/listar', {
  ...withKey,
});

/** The contract with the builder, or with the bank once it has paid the builder. */
const HomeContract = record({
  contractValue: ['valorContrato', ''],
  unit: ['textoUnidade', ''],
  block: ['textoBloco', ''],
  valueBalanceToPay: ['valorSaldoPagar', ''],
  totalPaymentValue: ['valorTotalPago', ''],
});
type HomeContract = ReturnType<typeof HomeContract>;

const Progress = record({
  /** In per cent. */
  percentageComplete: ['percentualConcluido', 0],
  percentageNotComplete: ['percentualNaoConcluido', 0],
  currentDate: ['dataReferencia', ''],
  forecast: ['dataPrevisaoEntrega', ''],
  initParcel: ['valorParcelaAtual', ''],
  taxValue: ['textoTaxaCorrecao', ''],
});
type ProgressAnswer = Parameters<typeof Progress>[0] & { contrato: Parameters<typeof HomeContract>[0] };
export type BuildProgress = ReturnType<typeof Progress> & { contrato: HomeContract };

export const getBuildProgress = imb.post<HomeKey, BuildProgress, ProgressAnswer>('v1/imoveis/andamentoObra', {
  ...withKey,
  empty: 'O andamento da obra não foi encontrado.',
  read: ({ contrato, ...answer }) => ({ ...Progress(answer), contrato: HomeContract(contrato) }),
});

/** Whether the bank can already finance this home. */
export const consultIfCanhandle = imb.post<HomeKey, boolean, { indicadorPodeSimular: string }>('v1/imoveis/podeSimular', {
  ...withKey,
  read: ({ indicadorPodeSimular }) => !isNo(indicadorPodeSimular),
});

/** The cost of financing this home through the bank. */
export const ParcelSimulationResult = record({
  numeroSimulacao: ['numeroSimulacao', 0],
  cpf: ['numeroCpf', ''],
  unity: ['textoUnidade', ''],
  buildingValue: ['valorImovel', ''],
  paymentValue: ['valorEntrada', ''],
  product: ['textoProduto', ''],
  financValue: ['valorFinanciamento', ''],
  months: ['prazo', 0],
  tax: ['taxaJuros', ''],
  cet: ['custoEfetivoTotal', ''],
  typeFinanc: ['sistemaAmortizacao', ''],
  lastParcel: ['valorPrimeiraParcela', ''],
  /** The yearly cost of the home insurance, as a rate. */
  cesh: ['custoEfetivoSeguroHabitacional', ''],
});
export type ParcelSimulationResult = ReturnType<typeof ParcelSimulationResult>;
export const getSimulateParcel = imb.post<HomeKey, ParcelSimulationResult, Parameters<typeof ParcelSimulationResult>[0]>(
  'v1/simulacoes/parcela',
  { ...withKey, empty: 'A simulação não foi encontrada.', read: ParcelSimulationResult },
);

interface Contact {
  nomeContato: string;
  numeroTelefone: string;
  textoEmail: string;
  nomeBancoOrigem: string;
}
/** Asks the bank to call customers who want to transfer their home loan from another bank. Replaces what they have sent before. */
export const includeContactData = imb.post<Contact>('v1/portabilidade/incluirContato', { ...onAnyPath, mayBeEmpty: true });
