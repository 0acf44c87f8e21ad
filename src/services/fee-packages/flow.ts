import { defineFlow } from '@/journeys/flow/flow';
import type { OfferedPackage } from './operations';
import type { KnownPackages } from './queries';

/** An action for the current or the scheduled package. */
export interface PackageDraft {
  task: 'join' | 'change day' | 'cancel';
  packages: KnownPackages;
  isScheduled?: boolean;
  /** The new package. */
  pacote?: OfferedPackage;
  diaDebito?: number;
  /** The contract, as returned by the bank. */
  term?: string[];
}

const cancels = ({ task }: PackageDraft) => task === 'cancel';

export const packageFlow = defineFlow<PackageDraft>({
  steps: [
    { name: 'PackageChoiceScreen', applies: ({ task }) => task === 'join' },
    { name: 'DataDebito', applies: (draft) => !cancels(draft) },
    { name: 'PackageConfirmScreen', applies: (draft) => !cancels(draft) },
    { name: 'CancelPackageScreen' },
    { name: 'ConfirmarPassword' },
  ],
});
