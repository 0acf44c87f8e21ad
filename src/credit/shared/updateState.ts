import { bankChanged, renewOrFail } from '@/core/query';
import { run } from '@/journeys/task/run';

async function renew() {
  // The list of proposals, below this screen, may be outdated too.
  bankChanged();
  await renewOrFail();
}

/** The action for a proposal that is waiting for the bank. If it fails, the customer is told that the state may be outdated. */
export const updateState = { label: 'Atualizar situação', run: () => run(renew) };
