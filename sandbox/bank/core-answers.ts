/*
 * Pairs each request declared here with the function that answers it, in one list. Answers made
 * with `answer` can use the customer who is asking, and those made with `answerAnyone` do without
 * one.
 */
import { readCatalogue } from '@/core/bundles/readCatalogue';
import { gateway, service } from '@/core/request';
import { type Answer, answer, answerAnyone } from './answer';

// What the application asks before any feature is opened.

interface PilotQuery {
  dependenciaOrigem: string;
  numeroContratoOrigem: string;
  titularidade: number | string;
}
const findPilots = service('ServicoPiloto').post<PilotQuery, { pilotAppsList: { nomeAplicativo: string }[] }>(
  'aplicativosEmPiloto',
);
const listVersionedServices = service('ServicoVersionamento').post<
  void,
  { servicoVersionamento: { path: string; hash: string }[] }
>('servicosVersionadosV2');
/**
 * The answer can differ between two phones of the same user, because `customer.device` looks up
 * the state of the phone that is asking.
 */
const readDeviceStatus = service('ServicoATO').post('consultaEstadoLiberacaoDispositivo');
const readReleaseIndicators = gateway('ato').post('v1/liberacao/indicadores');

export const coreAnswers: Answer[] = [
  // Every bundle is on the phone already, and up to date.
  answerAnyone(readCatalogue, () => []),
  answerAnyone(findPilots, ({ body, bank }) => {
    // The account in the request decides whose pilots these are. If the bank doesn't find it, the
    // list is empty and the request still succeeds.
    const pilots = bank.findAccount(body.dependenciaOrigem, body.numeroContratoOrigem)?.owner.pilots ?? [];
    return { pilotAppsList: pilots.map((nomeAplicativo) => ({ nomeAplicativo })) };
  }),
  answerAnyone(listVersionedServices, () => ({
    servicoVersionamento: [{ path: '/servico/ServicoCentralTransferencias/bancos', hash: '1' }],
  })),
  answer(readDeviceStatus, ({ customer }) => ({ ato: { statusAutorizacaoTransacoesFinanceiras: customer.device } })),
  answer(readReleaseIndicators, () => ({ indicadorNumeroTelefoneLiberado: 'S', indicadorComputadorLiberado: 'N' })),
];
