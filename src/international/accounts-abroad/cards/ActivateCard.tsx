/*
 * Lets the customer activate a card by typing its last four digits. The field keeps at most four
 * digits, the button sends them with the card's reference, and the outcome is either a toast or a
 * text at the field. The component doesn't hide itself afterwards: whoever renders it decides that
 * by the card's state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { onlyDigits } from '@/core/text';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { run } from '@/journeys/task/run';
import { failureText } from '../frame/failures';
import { useRotulos } from '../frame/store';
import { type CardAccount, getActivateCard } from './operations';

const DIGITS = 4;

/** Asks for the last digits, to make sure that the customer has received the card. */
export function ActivateCard({ card }: { card: CardAccount }) {
  const rotulos = useRotulos();
  const [digits, setDigits] = useState('');
  const [error, setError] = useState('');

  async function activate() {
    // Too short an entry is answered here, without a request to the bank.
    if (digits.length < DIGITS) return setError(rotulos.digiteUltimosDigitos);
    const activated = await run(
      () => getActivateCard({ referenceId: card.referenceId, ultimosDigitos: digits }),
      (failure) => setError(failureText(failure)),
    );
    // After a failure the text is already at the field, so the message of success must not follow.
    if (!activated) return;
    showToast({ message: rotulos.cartaoFoiAtivado });
  }

  return (
    <View style={{ gap: 16, paddingHorizontal: 16 }}>
      <Paragraph>{rotulos.ativarCartaoTexto}</Paragraph>
      <FieldInput
        label={rotulos.ultimosDigitos}
        value={digits}
        error={error}
        format={(text) => onlyDigits(text).slice(0, DIGITS)}
        onChangeText={(text) => {
          setDigits(text);
          // An error belongs to the digits that were sent, so it goes as soon as they are edited.
          setError('');
        }}
        inputProps={{ keyboardType: 'number-pad' }}
      />
      <Button label={rotulos.ativarCartao} debounceTime={500} onPress={() => void activate()} />
    </View>
  );
}
