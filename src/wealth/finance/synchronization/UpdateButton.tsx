import { Button } from '@/design-system/components/press/Button';
import { run } from '@/journeys/task/run';
import { requestSynchronization } from './operations';

/**
 * Requests new data from all banks. This takes a while. The bar with the banks shows the progress, and the data update on their
 * own.
 */
export function UpdateButton({ onAsked }: { onAsked?(): void }) {
  async function update() {
    if (!(await run(() => requestSynchronization()))) return;
    onAsked?.();
  }
  return <Button label="Atualizar" onPress={() => void update()} />;
}
