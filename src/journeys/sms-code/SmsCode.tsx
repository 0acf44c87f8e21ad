import { useRef, useState } from 'react';
import { View } from 'react-native';
import { KovRNNotificationManager } from '@/core/shell';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { Button } from '@/design-system/components/press/Button';
import { run } from '../task/run';
import { useShellEvent } from '../task/useShellEvent';
import { useCountdown } from './useCountdown';

export interface SmsCodeProps {
  /** How many digits the code has. */
  length?: number;
  /** Other words for the field and its button. */
  texts?: { label: string; placeholder?: string; confirm: string } & Partial<typeof PORTUGUESE>;
  /** Gives the code to the bank. What the bank says against it shows at the field. */
  check(code: string): Promise<unknown>;
  /** Sends another code. A failure is told, and spares the wait. Absent: the screen offers that in its own way. */
  resend?(): Promise<unknown>;
  /** Seconds between two codes. Without it a minute, and each time a little longer. */
  wait?: number;
  /** The bank has accepted the code. */
  onDone(): void;
}

const FIRST_WAIT = 60;

const PORTUGUESE = {
  incomplete: (length: number) => `Digite os ${length} dígitos do código`,
  resend: 'Reenviar código',
  resendIn: (seconds: number) => `Reenviar código em ${seconds} s`,
  /** What the customer reads of a refused code. */
  why: ({ message }: Error) => message,
};

/** Takes the code of an SMS: the phone hands it over when it can read the message, or the customer types it. */
export function SmsCode({ length = 6, texts, check, resend, wait, onDone }: SmsCodeProps) {
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const isChecking = useRef(false);
  const { incomplete, why, ...resending } = { ...PORTUGUESE, ...texts };

  async function send(complete: string) {
    if (isChecking.current) return;
    isChecking.current = true;
    const accepted = await run(
      () => check(complete).then(() => true),
      (failure) => setError(why(failure)),
    );
    isChecking.current = false;
    if (accepted) onDone();
  }

  function change(typed: string) {
    setCode(typed);
    setError('');
    if (typed.length === length) void send(typed);
  }

  function confirm() {
    if (code.length === length) void send(code);
    else setError(incomplete(length));
  }

  useShellEvent<{ smsToken: string }>(
    (told) => KovRNNotificationManager.addListener('AtoSmsReceived', told),
    ({ smsToken }) => {
      setCode(smsToken);
      setError('');
      void send(smsToken);
    },
  );

  return (
    <View style={{ gap: 12 }}>
      <FieldInput
        label={texts?.label ?? `Código de ${length} dígitos`}
        placeholder={texts?.placeholder}
        value={code}
        error={error}
        size="large"
        format={(text) => text.replace(/\D/g, '').slice(0, length)}
        onChangeText={change}
        inputProps={codeInput}
      />
      <Button label={texts?.confirm ?? 'CONFIRMAR'} width="auto" debounceTime={500} onPress={confirm} />
      {resend && <Resend resend={resend} fixed={wait} texts={resending} />}
    </View>
  );
}

/** The phone offers the code above its keyboard. */
export const codeInput = {
  keyboardType: 'number-pad',
  autoComplete: 'one-time-code',
  textContentType: 'oneTimeCode',
  autoFocus: true,
} as const;

interface ResendProps {
  resend(): Promise<unknown>;
  fixed?: number;
  texts: Pick<typeof PORTUGUESE, 'resend' | 'resendIn'>;
}

function Resend({ resend, fixed, texts }: ResendProps) {
  const [left, start] = useCountdown(fixed ?? FIRST_WAIT);
  const wait = useRef(FIRST_WAIT);

  async function press() {
    wait.current += 1;
    start(fixed ?? wait.current);
    const isSent = await run(() => resend().then(() => true));
    if (!isSent) start(0);
  }

  return (
    <Button
      kind="transparent"
      width="auto"
      disabled={left > 0}
      label={left > 0 ? texts.resendIn(left) : texts.resend}
      onPress={() => void press()}
    />
  );
}
