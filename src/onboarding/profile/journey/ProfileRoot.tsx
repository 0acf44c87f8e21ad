import { type ReactNode, useEffect } from 'react';
import { access } from '../../guided/access';
import { beginJourney, useJourney } from './state';

function forgetApplicant() {
  if (!useJourney.getState().isHandedOver) access.forget();
  beginJourney();
}

/** Deletes the applicant's data when the bundle closes, for whatever reason. */
export function ProfileRoot({ children }: { children: ReactNode }) {
  useEffect(() => forgetApplicant, []);
  return children;
}
