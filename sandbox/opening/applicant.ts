import { TASKS } from '@/onboarding/core/tasks';
import { fileOf, isIdentified, isPhoneReleased } from './file';
import type { OpeningRequest } from './requests';
import type { TaskRow } from './tasks';

/** Not everybody whom the bank knows has told it what they do, for example if they only have social savings. */
const hasToldOccupation = ({ known }: OpeningRequest) => known?.registration.profession;
const isKnown = ({ known }: OpeningRequest) => known;
const hasPhone = (request: OpeningRequest) => fileOf(request).claimedPhone;
const hasHome = (request: OpeningRequest) => fileOf(request).home;

/** Tasks for people who are new to the bank, and others for customers, who choose from the data that the bank already has. */
const either = (stranger: TaskRow[], customer: TaskRow[]): TaskRow[] => [
  ...stranger.map((row) => ({
    ...row,
    applies: (request: OpeningRequest) => !request.known && (row.applies?.(request) ?? true),
  })),
  ...customer.map((row) => ({ applies: isKnown, ...row })),
];

const knownContacts: TaskRow[] = [
  { task: TASKS.SECURITY_VERIFICATION, needs: isIdentified },
  {
    task: TASKS.PHONE_LIST,
    needs: isPhoneReleased,
    // If they proved their identity by SMS, the phone has already been released.
    applies: (request) => request.known && (!isPhoneReleased(request) || fileOf(request).isAttached),
  },
  { task: TASKS.WHATSAPP_OPT_IN },
];

/** The tasks for the phone, its release and the e-mail address. There are three versions, depending on the product. */
export const CONTACTS = {
  bySms: either([{ task: TASKS.CONTACT, needs: isPhoneReleased }], knownContacts),
  byLink: either(
    [
      { task: TASKS.CONTACT_BY_LINK, needs: hasPhone },
      { task: TASKS.ACTIVATION_LINK, needs: isPhoneReleased },
    ],
    knownContacts,
  ),
  withLocation: either(
    [{ task: TASKS.PHONE_ENTRY, needs: hasPhone }, { task: TASKS.HOLDER_SMS, needs: isPhoneReleased }, { task: TASKS.EMAIL }],
    knownContacts,
  ),
};

const personal = (...fields: number[]): TaskRow => ({
  task: TASKS.PERSONAL_DATA,
  fields,
  needs: (request) => fileOf(request).basic.nomeMae,
});
const identity: TaskRow = {
  task: TASKS.IDENTITY_DOCUMENT,
  needs: (request) => fileOf(request).basic.numeroDocumentoIdentificacao,
};
const address: TaskRow = { task: TASKS.ADDRESS, needs: hasHome };
const occupation: TaskRow = { task: TASKS.OCCUPATION, fields: [11, 12, 13], needs: (request) => fileOf(request).occupation };

/** The tasks for personal data, identity document, address, occupation and income. */
export const PERSON = {
  full: [
    personal(1, 2, 3),
    identity,
    ...either([address], [{ task: TASKS.ADDRESS_LIST, needs: hasHome }]),
    { ...occupation, applies: (request) => !hasToldOccupation(request) },
    { task: TASKS.OCCUPATION_SUMMARY, applies: hasToldOccupation },
    ...either([], [{ task: TASKS.DATA_SUMMARY }]),
  ],
  simplified: [
    personal(1),
    identity,
    ...either(
      [address, { task: TASKS.INCOME, needs: (request) => fileOf(request).occupation }],
      [{ task: TASKS.VALID_ADDRESS, needs: hasHome }, { task: TASKS.INCOME_UPDATE }],
    ),
  ],
  forCredit: [
    personal(1),
    { task: TASKS.ADDITIONAL_DATA, needs: (request) => fileOf(request).basic.codigoEscolaridade },
    identity,
    ...either([address], [{ task: TASKS.VALID_ADDRESS, needs: hasHome }]),
    occupation,
  ],
} satisfies Record<string, TaskRow[]>;

export const PHONE_ALONE = either(
  [{ task: TASKS.PHONE, needs: isPhoneReleased }],
  [{ task: TASKS.PHONE_LIST, needs: isPhoneReleased }],
);

/** The tasks for the adult's consent, the phone and the identity document. */
export const YOUTH: TaskRow[] = [{ task: TASKS.GUARDIAN_CONSENT, needs: ({ guardian }) => guardian }, ...PHONE_ALONE, identity];
