/*
 * Plays the bank for requests that were made at a branch. Finding the request admits the session
 * to it, and the later answers look it up through the visit. Passwords, the notification flag and
 * the signature are kept in one record per request, which `portalOf` creates on first use. Signing
 * sets a mark there, and finishing requires it before the customer is opened.
 */
import {
  ANY,
  answerAnyone,
  checkCode,
  checkPassword,
  type MenuEntry,
  newPasswords,
  type OpeningRequest,
  openings,
  refuse,
  sendCode,
} from '@/sandbox';
import { drawTerm } from '../guided/sandbox';
import { downloadDocument } from '../steps/agreements/operations';
import * as server from './operations';

/**
 * The codes follow from the position: the first document gets type 501 and form 1, the second 502
 * and 2. The length is also the `quantidadeDocumento` that signing expects, so another name here
 * changes both.
 */
const DOCUMENTS = ['Contrato de abertura de conta', 'Termo de assinatura eletrônica'];
/**
 * JavaScript lists whole-number keys in ascending order, so the app gets 29, 31, 33, 35, 53, with
 * Distrito Federal last. The keys arrive as strings, and `listStates` turns them back into
 * numbers.
 */
const STATES = { 29: 'Bahia', 53: 'Distrito Federal', 31: 'Minas Gerais', 33: 'Rio de Janeiro', 35: 'São Paulo' };
/**
 * Identifies the request in the bodies. The values differ from one request to the next, so any are
 * accepted.
 */
const HOLDER = { numeroProtocoloSolicitacaoConta: ANY, indicadorTitularidade: ANY };

/** The passwords were created at the branch, and another phone receives the notifications. */
const portalOf = (visit: Parameters<typeof openings.requestOf>[0]) =>
  openings
    .requestOf(visit)
    .records('portal', () => ({ passwords: newPasswords('11223344', '112233', '1122'), notifies: true, isSigned: false }));

/**
 * Sending and checking a code must use the same text. The CNPJ in it keeps the codes of different
 * companies apart.
 */
const purposeOf = ({ company }: OpeningRequest) => `the application of ${company?.cnpj}`;

export const answers = [
  answerAnyone(server.findPortalRequest, ({ bank, body, session }) => {
    const request = openings.findCompanyRequest(bank, body.cnpj);
    // An unknown CNPJ, another product and a CPF that isn't the applicant's all get the same
    // answer, so it doesn't tell which of them was wrong.
    if (request?.product !== openings.COMPANY_PRODUCTS.portal || request.applicant.cpf !== body.cpf) {
      throw refuse(422, 'Não encontramos um pedido feito na agência para este CNPJ');
    }
    // Finishing opens the customer, so a finished request can't be entered again.
    if (request.customer) throw refuse(422, 'Este pedido já foi concluído');
    // Comes after all the checks, so that a refused visitor isn't admitted.
    openings.admit(request, session);
    return openings.describeCompany(request);
  }),
  answerAnyone(server.sendPortalSms, (visit) => sendCode(visit.bank, purposeOf(openings.anyRequestOf(visit))), {
    fields: { ...HOLDER, codigoTipoEquipamento: ANY, codigoEquipamento: 14 },
  }),
  answerAnyone(server.checkPortalSms, (visit) => {
    const request = openings.anyRequestOf(visit);
    checkCode(visit.bank, purposeOf(request), visit.body.codigoLiberacao);
    // Has to stay after `checkCode`, whose result isn't used: a wrong code can only prevent this
    // by throwing.
    openings.fileOf(request).isPhoneReleased = true;
  }),
  answerAnyone(server.listStates, () => ({
    listaUFInformacoesCompletas: Object.entries(STATES).map(([code, nomeUf]) => ({ codigoUf: Number(code), nomeUf })),
  })),
  answerAnyone(
    server.saveRegistration,
    (visit) => {
      openings.companyFileOf(openings.requestOf(visit)).registration = visit.body.numeroRegistro;
    },
    { fields: { ...HOLDER, codigoUf: ANY, numeroRegistro: ANY } },
  ),
  answerAnyone(server.listDocuments, () => ({
    listaDocumento: DOCUMENTS.map((name, place) => ({
      codigoTipoDocumentoSolicitacao: 501 + place,
      codigoFormularioInternet: place + 1,
      nomeTipoDocumentoSolicitacao: name,
    })),
  })),
  answerAnyone(
    downloadDocument,
    async (visit) => ({
      formBase64: await drawTerm(
        visit.bank,
        visit.body.nomeTipoDocumentoSolicitacao,
        openings.requestOf(visit).company?.name ?? '',
      ),
    }),
    { fields: { codigoTipoSolicitacao: 30, codigoTipoDocumentoSolicitacao: ANY, codigoFormularioInternet: ANY } },
  ),
  answerAnyone(
    server.listDevices,
    (visit) => ({ listaDado: [{ listaIndicadorAutorizacaoNotificacao: portalOf(visit).notifies ? 'S' : 'N' }] }),
    { fields: { ...HOLDER, codigoSistemaMovel: 8, codigoCanalSolicitacao: 20 } },
  ),
  answerAnyone(server.excludeDeviceAuth, (visit) => void Object.assign(portalOf(visit), { notifies: false }), {
    fields: { ...HOLDER, ...server.DEVICE },
  }),
  answerAnyone(server.includeDeviceAuth, (visit) => void Object.assign(portalOf(visit), { notifies: true }), {
    fields: { ...HOLDER, ...server.AUTHORISATION, dataAutorizacaoNotificacao: ANY },
  }),
  answerAnyone(
    server.validatePassword,
    (visit) => {
      const portal = portalOf(visit);
      checkPassword(portal.passwords, visit.body.senha);
      // Set only once the password has been checked, because `finishSolicitation` relies on it.
      portal.isSigned = true;
      return {};
    },
    { fields: { ...HOLDER, ...server.SIGNATURE, quantidadeDocumento: DOCUMENTS.length } },
  ),
  answerAnyone(
    server.finishSolicitation,
    (visit) => {
      if (!portalOf(visit).isSigned) throw refuse(422, 'Assine os documentos antes de concluir');
      openings.openCustomer(openings.requestOf(visit), visit.bank);
    },
    { fields: HOLDER },
  ),
];

export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Pedido feito na agência',
    description: 'Concluir a conta da empresa',
    screen: 'PortalIdentificationScreen',
    kinds: ['PF'],
  },
];
