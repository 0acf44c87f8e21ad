import { Button } from '@/design-system/components/press/Button';
import { reloadLinkedBanks } from '../banks/store';
import { change } from '../shared/change';
import { requestSynchronization } from './operations';

/** Has all banks asked again. Their answers take a while: the bar of banks tells of them, and the figures follow. */
export function UpdateButton({ onAsked }: { onAsked?(): void }) {
  async function update() {
    if (!(await change(() => requestSynchronization()))) return;
    void reloadLinkedBanks();
    onAsked?.();
  }
  return <Button label="Atualizar" width="auto" onPress={() => void update()} />;
}
