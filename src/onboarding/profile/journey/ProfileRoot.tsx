import { type ReactNode, useEffect } from 'react';
import { access } from '../../guided/access';
import { beginJourney, useJourney } from './state';

function forgetApplicant() {
  if (!useJourney.getState().isHandedOver) access.forget();
  beginJourney();
}

/** However the bundle closes, the next applicant finds nothing of this one. */
export function ProfileRoot({ children }: { children: ReactNode }) {
  useEffect(() => forgetApplicant, []);
  return children;
}
