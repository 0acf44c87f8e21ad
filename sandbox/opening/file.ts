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

export const isPhoneReleased = (request: OpeningRequest) => fileOf(request).isPhoneReleased;

/** Whether the bank knows that the applicant is the customer whose data it has. */
export const isIdentified = (request: OpeningRequest) => fileOf(request).hasLoggedIn || isPhoneReleased(request);
