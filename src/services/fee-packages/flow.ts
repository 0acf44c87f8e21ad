import { defineFlow } from '@/journeys/flow/flow';
import type { OfferedPackage, Packages } from './operations';

/** What is done to the package in force, or to the one that is scheduled. */
export interface PackageDraft {
  task: 'join' | 'change day' | 'cancel';
  packages: Packages;
  isScheduled?: boolean;
  /** The one to join. */
  pacote?: OfferedPackage;
  diaDebito?: number;
  /** The contract that the bank answered with. */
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
