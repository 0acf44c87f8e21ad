import { Button } from '@/design-system/components/press/Button';
import { KeyEntry } from '../payee/KeyEntry';
import { RecentPayees } from '../payee/known/RecentPayees';
import { TabPage } from './TabPage';
import type { TabProps } from './tabs';

export const KeyTab = (props: TabProps) => (
  <TabPage footer={<Button label="AVANÇAR" width="auto" onPressFormBehavior="submit" />}>
    <KeyEntry safeMode={props.safeMode} onPayment={props.onPayment} />
    {!props.safeMode && <RecentPayees {...props} />}
  </TabPage>
);
