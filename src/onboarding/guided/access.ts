import { holdSecret, readSecret, takeSecret } from '@/core/user';

const HANDLE = 'token of the account request';

/** The bank knows the applicant by a token. It lies among the core's secrets, so that the next bundle finds it too. */
export const access = {
  keep: (token: string) => holdSecret(HANDLE, token),
  forget: () => void takeSecret(HANDLE),
};

export interface Access {
  accToken: string;
}

/** For the row of an operation, whose input is then made by `withToken`. */
export const byToken = { headers: { accToken: '{accToken}' } };

export const withToken = <Body extends object>(body = {} as Body): Body & Access => ({
  ...body,
  accToken: readSecret(HANDLE) ?? '',
});
