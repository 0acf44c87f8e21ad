/*
 * Holds what the inspection screens share: loading the groups, finding an operation in them, and
 * the texts and actions for each state. An operation travels together with the state code of its
 * group, as OperationParams, from a pressed row through the route to the screens that follow. The
 * functions that read groups keep no state, so callers decide whether they work on cached or newly
 * loaded ones.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { countOf } from '@/core/text';
import { type StateView, trackStates, UNKNOWN_STATE } from '@/journeys/tracker/states';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { InspectionStateCodes as Codes, type FinancedItem, listStateGroups, type Operation, type StateGroup } from './operations';

export interface OperationParams {
  operation: Operation;
  codigoTipoEstado: number;
  /** Treats all photos as sent. Only works in development. */
  mock?: boolean;
}

/**
 * Asks the bank directly, as finishing an inspection needs, while useGroups serves the screens. A
 * missing list counts as empty.
 */
export const loadGroups = async () => (await listStateGroups()).estados ?? [];
export const useGroups = () => useAnswer(loadGroups);

/**
 * Groups with a missing or empty list are dropped, so a result of length 0 means that there is
 * nothing to inspect. The key is the place after filtering: if the first and third groups have
 * operations, they get "0" and "1".
 */
export const parseFinancedItemsSectionListData = (groups: StateGroup[]) =>
  groups
    .filter(({ operacoes }) => operacoes?.length)
    .map(({ textoTipoEstado, codigoTipoEstado, operacoes = [] }, place) => ({
      title: textoTipoEstado,
      key: String(place),
      codigoTipoEstado,
      data: operacoes,
    }));

/** Finds the bank's current data of an operation. Several operations can belong to the same technical service. */
export function findOperation(
  groups: StateGroup[],
  { numeroOperacao, numeroServicoTecnico }: Operation,
): OperationParams | undefined {
  // The state is stored on the group, so it is attached to each operation before the groups are
  // flattened.
  return groups
    .flatMap(({ codigoTipoEstado, operacoes = [] }) => operacoes.map((operation) => ({ operation, codigoTipoEstado })))
    .find(
      ({ operation }) => operation.numeroOperacao === numeroOperacao && operation.numeroServicoTecnico === numeroServicoTecnico,
    );
}

export const countVehicles = ({ itensFinanciados }: Pick<Operation, 'itensFinanciados'>) =>
  itensFinanciados ? countOf(itensFinanciados.length, 'veículo') : 'x veículo';

/**
 * A count of 2 gives "2 fotos pendentes de envio", or "de reenvio" after a refusal.
 */
export const describePhotos = ({ quantidadeFotos }: FinancedItem, ehReenvioDeFotos: boolean) =>
  `${quantidadeFotos} fotos pendentes de ${ehReenvioDeFotos ? 're' : ''}envio`;

type Context = OperationParams & { navigation: Navigation };
/**
 * Takes navigation out of the context, so that the route receives just the operation and its
 * state.
 */
const open = { label: 'Enviar fotos', run: ({ navigation, ...params }: Context) => navigation.navigate('Financing', params) };
/**
 * For states in which the customer can do nothing but wait or read the result.
 */
const telling = (text: string) => ({ label: 'Ver situação', run: () => KovAlert.alert(text) });

const toSend: StateView<Context> = { label: 'Vistoria a enviar', tone: 'to do', icon: 'ui-camera', action: open };

/**
 * An unlisted state gets the last view, with the bank's own text as its label if the caller passes
 * one. Its row still opens the vehicles.
 */
export const stateView = trackStates<Context>(
  {
    [Codes.CODIGO_TIPO_ESTADO_OPERACAO_AGUARDANDO_ENVIO]: toSend,
    [Codes.CODIGO_TIPO_ESTADO_OPERACAO_ENVIO_INICIADO]: toSend,
    [Codes.CODIGO_TIPO_ESTADO_OPERACAO_FOTOS_RECUSADAS]: { label: 'Reenvie as fotos', tone: 'returned', action: open },
    [Codes.CODIGO_TIPO_ESTADO_OPERACAO_AGUARDANDO_ANALISE]: {
      label: 'Em análise',
      tone: 'waiting',
      action: telling('As fotos dessa operação estão em análise. Você será informado quando a análise for concluída.'),
    },
    [Codes.CODIGO_TIPO_ESTADO_OPERACAO_FOTOS_APROVADAS]: {
      label: 'Aprovada',
      tone: 'done',
      action: telling('As fotos dessa operação foram aprovadas.'),
    },
  },
  { label: UNKNOWN_STATE, tone: 'waiting', action: open },
);
