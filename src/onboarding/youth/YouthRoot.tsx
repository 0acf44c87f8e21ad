import { type ReactNode, useEffect, useState } from 'react';
import { frontBundle, KovBundleNavigation } from '@/core/bundles';
import { orFailure } from '@/core/query';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { KovClientManager } from '../core/client';
import { getClientName } from '../core/OnboardingJobManager';
import { init } from './start';

/** Shows the bundle's screens once it is clear whose request it is. Deletes the request's data when the bundle closes. */
export function YouthRoot({ children }: { children: ReactNode }) {
  const [{ validated, error, unnamed }, setOutcome] = useState<{ validated?: true; error?: Error; unnamed?: Error }>({});
  useErrorAlert(unnamed);

  async function start() {
    setOutcome({});
    try {
      await init(frontBundle()?.params);
      // The name is only used for the greeting, so it isn't required.
      const { failure } = await orFailure(getClientName());
      setOutcome({ validated: true, unnamed: failure });
    } catch (failure) {
      setOutcome({ error: failure as Error });
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the bundle opens
  useEffect(() => {
    void start();
    return KovClientManager.clear;
  }, []);

  if (validated) return children;
  return (
    <LoadingScreen
      query={{ error: error ?? null, refetch: start }}
      title="Conta Brotal"
      showCloseButtonOnly
      onClose={() => KovBundleNavigation.closeBundle()}
      closeLabel="Sair"
    />
  );
}
