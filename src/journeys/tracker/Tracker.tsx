import { View } from 'react-native';
import { useLiveRegion } from '@/design-system/accessibility';
import { Card } from '@/design-system/components/card/Card';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { LineBody } from '@/design-system/components/line/LineBody';
import { Tag } from '@/design-system/components/tag/Tag';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import type { StateView } from './states';

const LOOKS = {
  waiting: { type: 'status', iconName: 'ui-clock' },
  'to do': { type: 'highlight', iconName: 'ui-information' },
  returned: { type: 'critical', iconName: 'ui-warning' },
  done: { type: 'success', iconName: 'check' },
  ended: { type: 'archived', iconName: 'ui-close' },
} as const;

export const iconOf = ({ icon, tone }: StateView) => icon ?? LOOKS[tone].iconName;

const StateTag = ({ state }: { state: StateView }) => (
  <Tag light label={state.label} type={LOOKS[state.tone].type} iconName={iconOf(state)} style={{ alignSelf: 'flex-start' }} />
);

interface RowProps {
  title: string;
  description?: string;
  state: StateView;
  onPress?(): void;
}

export const ProposalRow = ({ title, description, state, onPress }: RowProps) => (
  <ContainerLine onPress={onPress}>
    <LineBody chevron={onPress !== undefined} label={title} description={description}>
      <View style={{ marginTop: 8 }}>
        <StateTag state={state} />
      </View>
    </LineBody>
  </ContainerLine>
);

/** The top of a proposal's screen. The state's action belongs in the screen's footer. `reason` is the bank's text. */
export const ProposalStateCard = ({ state, reason }: { state: StateView; reason?: string }) => (
  <Card>
    <View {...useLiveRegion([state.label, reason, state.text].filter(Boolean).join('. '))} style={{ gap: 12 }}>
      <StateTag state={state} />
      {reason ? <Paragraph>{reason}</Paragraph> : null}
      {state.text ? <Paragraph>{state.text}</Paragraph> : null}
    </View>
  </Card>
);
