/*
 * Opens a bottom sheet with the term of the emergency release, whose paragraphs are fetched once
 * the sheet shows its content.
 */
import { View } from 'react-native';
import { useAnswer } from '@/core/query';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { Loaded } from '@/journeys/pages/Loaded';
import { requestEmergencyContract } from '../operations';

export const openEmergencyTerm = () => openBottomSheet({ children: <EmergencyTerm /> });

/**
 * A component of its own, because useAnswer is a hook and openEmergencyTerm is a plain function,
 * which may be called outside rendering.
 */
function EmergencyTerm() {
  const query = useAnswer(requestEmergencyContract);
  return (
    <View style={{ gap: 12 }}>
      <Title>Termo de liberação emergencial</Title>
      <Loaded query={query} isPart>
        {(paragraphs) => paragraphs.map((paragraph) => <Paragraph key={paragraph}>{paragraph}</Paragraph>)}
      </Loaded>
    </View>
  );
}
