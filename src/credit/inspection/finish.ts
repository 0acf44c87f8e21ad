/*
 * Completes an inspection: checks that the bank allows it, asks the customer, sends the request
 * and then shows the waiting screen. A refusal, a "no" or an order without a result ends it early
 * and leaves the customer where they were.
 */
import { pause } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { currentLogin } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovReinforcementAnimation } from '@/ui-kit/overlays/KovReinforcementAnimation';
import { findOperation, loadGroups, type OperationParams } from './inspections';
import { InspectionStateCodes as Codes, concludeTechnicalService, type Operation, serviceOf } from './operations';

const SUCCESS_WAIT = 2000;
/**
 * Approved counts as sent too, since the analysis may be over by the time the state is looked up.
 * The loose type lets includes take an undefined state.
 */
const SENT: unknown[] = [Codes.CODIGO_TIPO_ESTADO_OPERACAO_AGUARDANDO_ANALISE, Codes.CODIGO_TIPO_ESTADO_OPERACAO_FOTOS_APROVADAS];

/** `operation` is the bank's current data, while `params` are the route's parameters, which the next screen needs. */
export async function finishInspection(operation: Operation, params: OperationParams, navigation: Navigation) {
  if (!operation.podeEnviarVistoria) {
    return KovAlert.alert('Envie as fotos de todos os veículos antes de concluir a vistoria.', 'INFO', 'Ainda faltam fotos');
  }
  const text = 'Tem certeza de que quer continuar? Esta ação não poderá ser desfeita.';
  if (!(await ask({ title: 'Confirmar', text, yes: 'CONFIRMAR', no: 'CANCELAR' }))) return;
  const done = await order<object>({
    repeatable: true,
    send: () => concludeTechnicalService(serviceOf(operation)),
    async lookUp() {
      const now = findOperation(await loadGroups(), operation);
      // Undefined if the operation is gone or still has to be sent, so neither passes for a
      // completed inspection.
      return SENT.includes(now?.codigoTipoEstado) ? now : undefined;
    },
  });
  if (!done) return;

  const login = currentLogin();
  KovReinforcementAnimation.show();
  await pause(SUCCESS_WAIT);
  // The customer may have logged out during the two seconds, and the next screen would then show
  // their operation outside their login.
  if (login.isOver) return;
  KovReinforcementAnimation.hide(true);
  // Replaces the vehicle list, so that going back doesn't offer to complete the same inspection
  // again.
  navigation.replace('DetalhesVistoriaEmAnalise', { operation: params.operation, codigoTipoEstado: params.codigoTipoEstado });
}
