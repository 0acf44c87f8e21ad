import { holdSecret, readSecret, takeSecret } from '@/core/user';

const HANDLE = 'token of the account request';

/**
 * The bank identifies the applicant by a token. It is kept with the other secrets in memory, so that the next bundle can use it
 * too.
 */
export const access = {
  keep: (token: string) => holdSecret(HANDLE, token),
  forget: () => void takeSecret(HANDLE),
};

export interface Access {
  accToken: string;
}

/** Add this to an operation whose input is created with `withToken`. */
export const byToken = { headers: { accToken: '{accToken}' } };

export const withToken = <Body extends object>(body = {} as Body): Body & Access => ({
  ...body,
  accToken: readSecret(HANDLE) ?? '',
});
