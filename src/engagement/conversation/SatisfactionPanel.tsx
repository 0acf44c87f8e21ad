/*
 * Holds the chosen stars in local state until a button passes them to `rate`, or calls it without
 * a score to decline. The panel doesn't close itself: it disappears when the conversation's state
 * no longer asks for feedback.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { Rating } from '@/design-system/components/feedback/Rating';
import { Button } from '@/design-system/components/press/Button';
import { Title } from '@/design-system/components/text/Title';
import { run } from '@/journeys/task/run';

/** Replaces the input bar when the chat has ended. If the score can't be sent, it stays selected. */
export function SatisfactionPanel({ rate }: { rate(score?: number): Promise<void> }) {
  // 0 means that no star is chosen yet. It keeps the send button disabled, so it's never sent as a
  // score.
  const [score, setScore] = useState(0);
  return (
    <Card contentStyle={content}>
      <Title size="small" style={centred}>
        Como foi o atendimento?
      </Title>
      <Rating kind="star" size="large" ratingValue={score} onChange={setScore} style={stars} />
      <View style={buttons}>
        <Button label="Agora não" kind="transparent" size="small" onPress={() => run(() => rate())} style={button} />
        <Button label="Enviar nota" size="small" disabled={score === 0} onPress={() => run(() => rate(score))} style={button} />
      </View>
    </Card>
  );
}

const content = { gap: 8 };
const centred = { textAlign: 'center' } as const;
const stars = { alignSelf: 'center' } as const;
/**
 * If the buttons don't fit side by side, the reversed wrapping puts the one that sends the score
 * on top.
 */
const buttons = { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: 8 } as const;
const button = { flexGrow: 1 };
