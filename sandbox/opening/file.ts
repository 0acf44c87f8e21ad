import type { Address } from '@/onboarding/steps/address/operations';
import type { Occupation } from '@/onboarding/steps/occupation/operations';
import type { BasicData } from '@/onboarding/steps/personal/operations';
import type { OpeningRequest } from './requests';

/** What the applicant has told about themselves. */
interface ApplicantFile {
  basic: BasicData;
  home?: Address;
  /** Where the card goes, if not home. */
  delivery?: Address;
  occupation?: Occupation;
  /** The words for the codes that were chosen. */
  maritalStatus?: string;
  profession?: string;
  /** The customer whom the request names has gone on with it while logged in. */
  hasLoggedIn?: boolean;
  /** The number that was given last. It becomes the applicant's once its code or link comes back. */
  claimedPhone?: string;
  isPhoneReleased?: boolean;
  /** A number of the customer's record was chosen. */
  isAttached?: boolean;
  whatsapp?: string;
  cardName?: string;
}

export const fileOf = ({ records }: OpeningRequest) => records<ApplicantFile>('applicant', () => ({ basic: {} }));

export const isPhoneReleased = (request: OpeningRequest) => fileOf(request).isPhoneReleased;
