import type { Address } from '@/onboarding/steps/address/operations';
import type { Occupation } from '@/onboarding/steps/occupation/operations';
import type { BasicData } from '@/onboarding/steps/personal/operations';
import type { OpeningRequest } from './requests';

/** What the applicant has entered about themselves. */
interface ApplicantFile {
  basic: BasicData;
  home?: Address;
  /** The address for the card if it isn't the home address. */
  delivery?: Address;
  occupation?: Occupation;
  /** The names of the selected options. */
  maritalStatus?: string;
  profession?: string;
  /** The applicant is already a customer and has continued the application after logging in. */
  hasLoggedIn?: boolean;
  /** The last phone number that was entered. It's only used once the code or link sent to it has come back. */
  claimedPhone?: string;
  isPhoneReleased?: boolean;
  /** The applicant has chosen one of the phone numbers that the bank already knows. */
  isAttached?: boolean;
  whatsapp?: string;
  cardName?: string;
}

export const fileOf = ({ records }: OpeningRequest) => records<ApplicantFile>('applicant', () => ({ basic: {} }));

/** The files received for a task, by type of document. */
export const filesOf = ({ records }: OpeningRequest, task: number) => records(`files ${task}`, () => new Map<number, string>());

export const isPhoneReleased = (request: OpeningRequest) => fileOf(request).isPhoneReleased;

/** The applicant continues on another phone, and hasn't proved there who they are. */
export const awaitsProof = ({ proof, states }: OpeningRequest) => proof !== undefined && !states.has(proof);

/**
 * Whether the bank knows that this is the applicant. Anybody can type a CPF, so before that it tells nothing about them. Customers log in or
 * confirm a phone that is on file.
 */
export const isIdentified = (request: OpeningRequest) =>
  request.known ? fileOf(request).hasLoggedIn || isPhoneReleased(request) : !awaitsProof(request);
