import { isValidCnpj } from '@/core/text';
import { mainBanks } from '@/journeys/bank-account/banks';
import { ANY, answer, refuse } from '@/sandbox';
import { sellerNamed } from '../../shared/seller/sandbox';
import { ProposalStatus as Status } from '../constants';
import { analysePapers, findProposal, moveTo, transferPaperOf } from '../follow-up/sandbox';
import {
  getListBanks,
  getNameByCNPJ,
  getNameByCPF,
  postConfirmValidateInvoice,
  postDocumentSeller,
  postSeller,
  postValidateInvoice,
} from '../operations';

const WAITING = [Status.AWAITING_DOCUMENTS, Status.DOCUMENT_RETURNED];

export const answers = [
  answer(getListBanks, () => ({
    list: [...mainBanks[0].opcoes, { valor: '748', texto: 'BANCO COOPERATIVO DO SUL' }].map(({ valor, texto }) => ({
      id: Number(valor),
      description: texto,
    })),
  })),
  answer(getNameByCPF, ({ bank, body }) => sellerNamed(bank, body.cpf)),
  answer(getNameByCNPJ, ({ bank, body }) => sellerNamed(bank, body.cnpj)),
  answer(
    postSeller,
    ({ bank, customer, body: { proposalNumber, ...account } }) => {
      const proposal = findProposal(customer, proposalNumber, Status.APPROVED, Status.AWAITING_DOCUMENTS, Status.SELLER_RETURNED);
      const { details } = proposal;
      proposal.seller = { ...account, ...sellerNamed(bank, account.document) };
      const paper = transferPaperOf(proposal);
      const ofUsed = isValidCnpj(account.document) ? (`NF_${paper}` as const) : paper;
      if (details.statusProposal === Status.SELLER_RETURNED) analysePapers(bank, customer, proposal);
      else moveTo(bank, proposal, Status.AWAITING_DOCUMENTS, { documentResend: details.isNewVehicle ? 'NF' : ofUsed });
    },
    { fields: { agency: ANY, account: ANY, document: ANY, bankCode: ANY, bankName: ANY } },
  ),
  answer(
    postValidateInvoice,
    ({ customer, body }) => {
      const { details, seller } = findProposal(customer, body.numberProposal, ...WAITING);
      if (body.noteNumber.startsWith('0')) throw refuse(404, 'Nota fiscal não encontrada');
      return { issuer: seller?.name ?? '', vehicleName: details.vehicleName, value: details.vehicleValue };
    },
    { fields: { noteNumber: ANY, numberProposal: ANY } },
  ),
  answer(postConfirmValidateInvoice, ({ customer, body }) => {
    findProposal(customer, body.numberProposal, ...WAITING).details.noteNumber = body.noteNumber;
  }),
  answer(
    postDocumentSeller,
    ({ bank, customer, body }) => {
      const proposal = findProposal(customer, body.proposalNumber, ...WAITING, Status.DOCUMENTS_ANALYSIS);
      const { documentResend, noteNumber } = proposal.details;
      proposal.arrived.add(body.place);
      if (body.isLast !== 'S' || !documentResend) return;
      const lacksInvoice = documentResend.startsWith('NF') && !(noteNumber && proposal.arrived.has('invoice'));
      if (lacksInvoice || (documentResend !== 'NF' && !proposal.arrived.has('front')))
        throw refuse(422, 'Ainda falta um documento');
      proposal.arrived.clear();
      analysePapers(bank, customer, proposal);
    },
    { fields: { place: ANY, base64: ANY, mimetype: ANY } },
  ),
];
