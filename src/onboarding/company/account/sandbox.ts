/*
 * Plays the bank's part for the company account in the sandbox. Each answer finds the visitor's
 * request through `openings` and reads or changes its state there, so what one operation stores
 * can be seen by a later one: removing the WhatsApp consent, for instance, changes what the
 * protocol query returns. The `fields` name what a request body is expected to hold, with `ANY`
 * where the value doesn't matter.
 */
import { ANY, answerAnyone, openings, refuse } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { NO_PACKAGE } from '../package/operations';
import {
  consultProtocol,
  excludeOptInWhatsapp,
  includeAccount,
  includeProductIntention,
  listRequestDevices,
  listRequestDocuments,
} from './operations';

const OF_COMPANY = { numeroProtocoloSolicitacaoConta: ANY, codigoCliente: ANY };

const [CONTRACT, PACKAGE] = ['Contrato de conta da empresa', 'Adesão ao pacote de serviços'];

export const answers = [
  answerAnyone(
    listRequestDocuments,
    (visit) => {
      const request = openings.requestOf(visit);
      // The second document is listed only if the request has a real package; `NO_PACKAGE` stands
      // for the choice to have none.
      const hasPackage = openings.packageOf(request).code !== NO_PACKAGE.codigoPackage;
      // The codes follow the position in the list: the contract gets 81 and 11, the package
      // document 82 and 12.
      const listaDocumento = (hasPackage ? [CONTRACT, PACKAGE] : [CONTRACT]).map((nomeTipoDocumentoSolicitacao, place) => ({
        codigoTipoDocumentoSolicitacao: 81 + place,
        codigoFormularioInternet: 11 + place,
        nomeTipoDocumentoSolicitacao,
        indicadorEnvioImagem: 'S',
      }));
      const types = listaDocumento.map(({ codigoTipoDocumentoSolicitacao }) => codigoTipoDocumentoSolicitacao);
      // Listing the documents also sets which types the signature waits for, so the list has to be
      // asked for before signing.
      openings.signatureOf(request).awaited = types;
      return { listaDocumento };
    },
    { fields: { numeroProtocoloSolicitacao: ANY, codigoTarefa: ANY } },
  ),
  answerAnyone(
    includeAccount,
    (visit) => {
      const request = openings.requestOf(visit);
      // An account can be included once per request; a second attempt is refused with status 422
      // and changes nothing.
      if (request.states.has(TASKS.COMPANY_ACCOUNT.code)) throw refuse(422, 'A conta deste pedido já foi incluída');
      openings.finishTask(request, TASKS.COMPANY_ACCOUNT.code);
    },
    { fields: { ...OF_COMPANY, numeroTarefaSolicitacaoConta: ANY } },
  ),
  answerAnyone(
    consultProtocol,
    (visit) => {
      const request = openings.requestOf(visit);
      const { account, applicant } = request;
      const indicadorOptInWhatsapp = openings.fileOf(request).whatsapp ? 'S' : 'N';
      // Branch and account are stored with their check digit, so '1234-5' becomes '1234' and '5'.
      const [codigoAgencia, digitoVerificadorAgencia] = account.branch.split('-');
      const [numeroConta, digitoVerificadorConta] = account.number.split('-');
      // The first two digits are the area code: '11987654321' gives '11' and '987654321'. Without
      // a phone both fields stay undefined.
      const phone = { numeroDiscagemDiretaDistancia: applicant.phone?.slice(0, 2), numeroTelefone: applicant.phone?.slice(2) };
      return { codigoAgencia, digitoVerificadorAgencia, numeroConta, digitoVerificadorConta, ...phone, indicadorOptInWhatsapp };
    },
    { fields: { ...OF_COMPANY, codigoClienteRepresentante: ANY } },
  ),
  answerAnyone(
    listRequestDevices,
    (visit) => {
      const { known, applicant } = openings.requestOf(visit);
      // A device is listed only if the customer was known before with a phone other than the one
      // in this request.
      const isOther = known && known.phone !== applicant.phone;
      return { listaDado: isOther ? [{ numeroTelefone: known.phone }] : [] };
    },
    { fields: { codigoSistemaMovel: 8 } },
  ),
  answerAnyone(excludeOptInWhatsapp, (visit) => {
    openings.fileOf(openings.requestOf(visit)).whatsapp = undefined;
  }),
  answerAnyone(
    includeProductIntention,
    (visit) => {
      const wantsAdvance = visit.body.listaProduto[0].codigoEstadoIntencao === 1;
      // Without a company the choice goes into a throwaway object, so the answer succeeds but
      // nothing is kept.
      Object.assign(openings.requestOf(visit).company ?? {}, { wantsAdvance });
    },
    { fields: { ...OF_COMPANY, quantidadeProduto: 1 } },
  ),
];
