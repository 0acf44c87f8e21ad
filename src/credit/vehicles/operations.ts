/*
 * Declares the requests of vehicle financing, from choosing the vehicle through simulation,
 * proposal and contract to the seller and the papers. Fields of the request type fill the `{...}`
 * parts of a path. The options say how to treat an answer without content: `expected` makes it an
 * error with a message, `mayFindNothing` is for searches where no result is ordinary, and
 * `mayBeEmpty` is for commands that have nothing to return.
 */
import { gateway, having, mayFindNothing } from '@/core/request';
import type { SellerAccount } from '../shared/seller/seller';
import type {
  CetRequest,
  Conditions,
  InformationCET,
  Listed,
  NewProposal,
  Pdf,
  Proposal,
  ProposalData,
  ProposalKey,
  Simulation,
  Vehicle,
} from './records';

const pve = gateway('pve');
const expected = { empty: 'O serviço de financiamento não respondeu.' };
/**
 * For the two requests that commit the customer, submitting the proposal and signing the contract.
 * `having` names the field that their answer must carry.
 */
const signed = { signed: true, ...having('proposalNumber') };

export const getCategory = pve.get<void, Listed>('v1/vehicle/categories', expected);
export const getListYearsManufacture = pve.get<void, { yearsManufacture?: string[] }>('v1/vehicle/years-manufacture', expected);
/**
 * The model years depend on the year of manufacture, so that year has to be chosen first.
 */
export const getListYearsModel = pve.get<Pick<Vehicle, 'yearManufacture'>, { yearsModel?: string[] }>(
  'v1/vehicle/years-model/{yearManufacture}',
  expected,
);
/**
 * Each choice narrows the next: this needs the category and the model year, and `getModel` needs
 * the manufacturer on top of them. Some combinations have no match, which isn't a failure.
 */
export const getManufacturer = pve.get<{ isNewVehicle: boolean; vehicleCategory: string; modelYear: string }, Listed>(
  'v1/vehicle/manufacturers/{isNewVehicle}/{vehicleCategory}/{modelYear}',
  mayFindNothing,
);
export const getModel = pve.get<{ indicator: string; category: string; modelYear: string; manufacture: string }, Listed>(
  'v1/vehicle/models/{indicator}/{category}/{modelYear}/{manufacture}',
  mayFindNothing,
);
export const getListUF = pve.get<void, Listed>('v1/vehicle/ufs', expected);
/**
 * All eight values stand in the path, so the vehicle must be complete before its market value can
 * be requested.
 */
export const getMarketValue = pve.get<Vehicle & { indicator: string; creditLine: number }, { marketValue: number }>(
  'v1/vehicle/market-value/{indicator}/{category}/{manufacture}/{model}/{modelYear}/{yearManufacture}/{uf}/{creditLine}',
  expected,
);

export const postSimulation = pve.post<Conditions, Simulation>('v1/proposal/simulate', expected);
export const getCustomerlValidate = pve.get<void, { statusOk: boolean }>('v1/customer/validate', expected);
export const postProposal = pve.post<NewProposal, Proposal>('v1/proposal/submit', signed);
export const postInformationCET = pve.post<CetRequest, InformationCET>('v1/proposal/cet', expected);

/**
 * A customer without proposals is an ordinary case, so callers must allow for a missing list.
 */
export const getListProposals = pve.get<void, { list?: Proposal[] }>('v1/proposals', mayFindNothing);
/** Returns the proposal's current state, even if `statusProposal` is outdated. */
export const getDetailsProposal = pve.get<ProposalKey & { statusProposal: number }, ProposalData>(
  'v1/proposal-details/{proposalNumber}/{statusProposal}',
  expected,
);
export const getProposalValidity = pve.get<ProposalKey, { validity: string }>('v1/proposal/validity/{proposalNumber}', expected);
export const getListParcels = pve.get<
  ProposalKey,
  { deadLineDate: string; listParcels?: { number: number; dueDate: string; value: number }[] }
>('v1/proposal/parcels/{proposalNumber}', expected);
/**
 * No content comes back, so the only sign of success is that the request didn't fail. Load the
 * proposal again to see its new state.
 */
export const putCancelProposal = pve.put<ProposalKey>('v1/proposal/cancel/{proposalNumber}', { mayBeEmpty: true });
/** `installmentValue` is the amount shown to the customer. The bank refuses any other. */
export const postContract = pve.post<ProposalKey & { installmentValue: number }, Proposal>('v1/proposal/contract', signed);

export const getApprovalLetter = pve.get<ProposalKey & { ufLabel: string }, Pdf>(
  'v1/approval-letter/{proposalNumber}/{ufLabel}/pdf',
  expected,
);
export const getGeneralClauses = pve.get<void, Pdf>('v1/proposal/general-clauses/pdf', expected);
export const getSpecificClauses = pve.get<ProposalKey, Pdf>('v1/proposal/{proposalNumber}/specific-clauses/pdf', expected);
export const getTextTermosConditions = pve.get<{ directory: number; localization: number }, { texto?: string[] }>(
  'v1/terms/{directory}/{localization}',
  // The pieces of the text are joined as they are, so the blanks between them must stay.
  { ...expected, parse: JSON.parse },
);

export const getListBanks = pve.get<void, Listed>('v2/banks', expected);
// The server spells it "saller".
export const getNameByCPF = pve.get<{ cpf: string }, { name: string }>('v1/saller/{cpf}/cpf', expected);
/**
 * For a seller that is a company. A person has a CPF and goes to the request above.
 */
export const getNameByCNPJ = pve.get<{ cnpj: string }, { name: string }>('v1/saller/{cnpj}/cnpj', expected);
/** Replaces an earlier seller. */
export const postSeller = pve.post<ProposalKey & SellerAccount>('v1/saller/submit', { mayBeEmpty: true });

/**
 * `noteNumber` is the access key of 44 digits without blanks. The proposal is called
 * `numberProposal` here, so a `ProposalKey` doesn't fit.
 */
export interface InvoiceKey {
  noteNumber: string;
  numberProposal: number;
}
/**
 * The first of two steps. The answer describes the invoice so that the customer can recognise it,
 * and only after a yes is `postConfirmValidateInvoice` called.
 */
export const postValidateInvoice = pve.post<InvoiceKey, { issuer: string; vehicleName: string; value: number }>(
  'v1/nfe/validate',
  expected,
);
/**
 * A GET in spite of its name: both values travel in the path, and there is no body.
 */
export const postConfirmValidateInvoice = pve.get<InvoiceKey>('v1/confirm/validatenfe/{numberProposal}/{noteNumber}', {
  mayBeEmpty: true,
});

interface SentDocument extends ProposalKey {
  /**
   * `front` holds the ATPV-e as well as the front of the CRV, and `verse` the back of the CRV.
   * Files are stored under these places too, so two files for one place would overwrite each
   * other.
   */
  place: 'invoice' | 'front' | 'verse';
  name: string;
  mimetype: string;
  base64: string;
  /** "S" if this was the last document, so that the analysis can begin. */
  isLast: string;
}
/** A second file with the same name replaces the first. */
export const postDocumentSeller = pve.post<SentDocument>('v1/document/submit', { mayBeEmpty: true });
