export const VehicleFinancingConstants = {
  YES: 'Sim',
  NO: 'Não',
  S: 'S',
  OK: 'OK',
  ERROR_SERVER: 'A lista não está disponível agora.',
  VEHICLE_CHOSEN: 'chosen',
  IS_NEW_VEHICLE: 'S',
  NO_NEW_VEHICLE: 'N',
  /** The place where the terms and conditions are published. */
  DIRECTORY: 505310,
  LOCALIZATION: 7,
  // The documents that the bank needs: the invoice, the transfer authorisation, the registration certificate, or two of these.
  NF: 'NF',
  ATPV: 'ATPV',
  CRV: 'CRV',
  NF_ATPV: 'NF_ATPV',
  NF_CRV: 'NF_CRV',
  // The type of document that a step asks for.
  DOC_ATPV: 'DOC_ATPV',
  DOC_CRV: 'DOC_CRV',
} as const;

export const VehicleFinancingTexts = {
  HEADING: 'Crédito veículo',
  INVOICE: 'Nota fiscal',
  CRV_DUT_FRONT: 'Frente do CRV',
  CRV_DUT_BACK: 'Verso do CRV',
  ATPV_E: 'ATPV-e',
  ADD_ATPV_E_CRV_FRONT: 'ATPV-e ou frente do CRV',
  CREDIT_LETTER: 'Carta de crédito',
  TERMS_CONDITIONS: 'Termos e condições',
  OK_GOT_IT: 'Ok, entendi',
  DO_YOU_WANT_TO_CANCEL: 'Quer cancelar a proposta?',
  ONCE_YOU_PERFORM_THIS_ACTION_IT_CANNOT_BE_UNDONE: 'Depois de cancelada, ela não pode ser retomada.',
  /** The first "x" is replaced by the number of days. */
  YOU_HAVE_UP_TO_DAYS_TO_TAKE_ADVANTAGE_OF_THIS_OFFER: 'Você tem até x dias para aproveitar esta oferta',
  CONDITIONS_OF_THIS_PROPOSAL_ARE_ONLY_VALID_FOR_THIS_SIMULATION: 'As condições desta proposta valem apenas para esta simulação.',
} as const;

/** Values of `statusProposal`. */
export const ProposalStatus = {
  CREDIT_ANALYSIS: 1,
  APPROVED: 2,
  AWAITING_DOCUMENTS: 3,
  DOCUMENTS_ANALYSIS: 4,
  DOCUMENT_RETURNED: 5,
  SELLER_RETURNED: 6,
  READY: 7,
  CONTRACTED: 8,
  CANCELLED: 9,
  REFUSED: 10,
  EXPIRED: 11,
} as const;

const { CREDIT_ANALYSIS, CONTRACTED, CANCELLED, REFUSED, EXPIRED } = ProposalStatus;

// A status that we don't know counts as open, with credit. If it isn't, the bank refuses what the customer asks for.

/** True until the contract is signed, refused or cancelled. */
export const isOpen = (status: number) => !([CONTRACTED, CANCELLED, REFUSED, EXPIRED] as number[]).includes(status);

/** True if the credit has been approved and is still valid. */
export const hasCredit = (status: number) => !([CREDIT_ANALYSIS, CANCELLED, REFUSED, EXPIRED] as number[]).includes(status);
