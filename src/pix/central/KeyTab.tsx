import { Button } from '@/design-system/components/press/Button';
import { KeyEntry } from '../payee/KeyEntry';
import { TabPage } from './TabPage';
import type { TabProps } from './tabs';

export const KeyTab = ({ safeMode, onPayment }: TabProps) => (
  <TabPage footer={<Button label="AVANÇAR" width="auto" onPressFormBehavior="submit" />}>
    <KeyEntry safeMode={safeMode} onPayment={onPayment} />
  </TabPage>
);
