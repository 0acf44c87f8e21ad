/*
 * Shows a bottom sheet for the SMS code and resolves to one reply: the typed digits, a symbol that
 * requests another SMS, or undefined. The sheet neither sends nor checks a code. hireWithCode does
 * both, and calls askCode again with a hint or an error, so each attempt starts with an empty
 * field.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { onlyDigits } from '@/core/text';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { Button } from '@/design-system/components/press/Button';
import { inSheet } from '@/journeys/asking/inSheet';
import { codeInput } from '@/journeys/sms-code/SmsCode';

/**
 * A symbol can't equal typed text, so the caller tells a request from a code with a plain ===.
 */
export const RESEND = Symbol('another code');
type Reply = string | typeof RESEND;

export interface CodeHints {
  hint?: string;
  error?: string;
}

/** Returns the typed code, a request for a new one, or undefined if the sheet is closed. */
export const askCode = (news: CodeHints) =>
  inSheet<Reply>(
    {
      bottomSheetId: 'sendcode',
      title: 'Informe o código de validação',
      paragraph: 'Enviamos um SMS com o código de validação do seu empréstimo para este celular',
    },
    (answer) => <CodeForm {...news} onReply={answer} />,
  );

function CodeForm({ hint, onReply, ...first }: CodeHints & { onReply(reply: Reply): void }) {
  const [code, setCode] = useState('');
  // The error passed in is only the initial value. The first change of the field clears it, while
  // the hint stays.
  const [error, setError] = useState(first.error);
  function type(typed: string) {
    setCode(typed);
    setError(undefined);
  }
  const confirm = () => (code ? onReply(code) : setError('Digite o código que você recebeu'));
  return (
    <View style={{ gap: 12 }}>
      <FieldInput
        label="Código de validação"
        size="large"
        value={code}
        hint={hint}
        error={error}
        format={(text) => onlyDigits(text)}
        onChangeText={type}
        inputProps={codeInput}
      />
      <Button label="CONFIRMAR" onPress={confirm} />
      <Button label="REENVIAR SMS" kind="transparent" onPress={() => onReply(RESEND)} />
    </View>
  );
}
