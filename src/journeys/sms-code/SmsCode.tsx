import { useRef, useState } from 'react';
import { View } from 'react-native';
import { customerText } from '@/core/errors';
import { KovRNNotificationManager } from '@/core/shell';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { run } from '../task/run';
import { useShellEvent } from '../task/useShellEvent';
import { requestCode } from './requestCode';
import { useCountdown } from './useCountdown';

export interface SmsCodeProps {
  /** Number of digits, if the bank always sends the same. */
  length?: number;
  /** Other texts for the field and its button. */
  texts?: { label: string; placeholder?: string; confirm: string } & Partial<typeof PORTUGUESE>;
  /** Only the button sends the code, because that moves money. Otherwise a code that is known to be complete is sent at once. */
  waitsForPress?: boolean;
  /** Sends the code to the bank. If it rejects, the error is shown at the field. */
  check(code: string): Promise<unknown>;
  /** Requests a new code. If that is refused the customer is told, and can try again at once. Without it there is no such button. */
  resend?(): Promise<unknown>;
  /** Tells the customer why there is no new code. By default an alert does. */
  onResendError?(error: Error): void;
  /** Seconds until a new code can be requested. By default a minute, which gets a little longer each time. */
  wait?: number;
  /** Called when the bank has accepted the code. */
  onDone(): void;
}

const FIRST_WAIT = 60;
const MOST_DIGITS = 12;

const PORTUGUESE = {
  incomplete: (length?: number) => (length ? `Digite os ${length} dígitos do código` : 'Digite o código que você recebeu'),
  resend: 'Reenviar código',
  resendIn: (seconds: number) => `Reenviar código em ${seconds}\u00a0s`,
  /** The text for a refused code. */
  why: (failure: Error) => customerText(failure),
};

/** Nobody types several digits at once. So these were pasted, or filled in from the SMS, and are the whole code. */
function cameAtOnce(typed: string, before: string): boolean {
  const same = [...typed].findIndex((digit, place) => digit !== before[place]);
  return same >= 0 && typed.length - same > 2 && !before.endsWith(typed.slice(same + 1));
}

/** A field for a code by SMS. It is filled in automatically if the phone can read the message. */
export function SmsCode({ length, texts, waitsForPress = false, check, resend, onResendError, wait, onDone }: SmsCodeProps) {
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const isChecking = useRef(false);
  // Not the state, because a busy phone reports several keys before it draws the first one.
  const before = useRef('');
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

  function fill(text: string) {
    before.current = text;
    setCode(text);
    setError('');
  }

  function change(typed: string) {
    const isComplete = length ? typed.length === length : cameAtOnce(typed, before.current);
    fill(typed);
    if (isComplete && !waitsForPress) void send(typed);
  }

  function confirm() {
    if (length ? code.length === length : code) void send(code);
    else setError(incomplete(length));
  }

  useShellEvent<{ smsToken: string }>(
    (told) => KovRNNotificationManager.addListener('AtoSmsReceived', told),
    ({ smsToken }) => {
      const read = String(smsToken ?? '').trim();
      if (!read) return;
      fill(read);
      if (!waitsForPress) void send(read);
    },
  );

  return (
    <View style={{ gap: 12 }}>
      <FieldInput
        label={texts?.label ?? 'Código recebido'}
        placeholder={texts?.placeholder}
        value={code}
        error={error}
        size="large"
        format={(text) => text.replace(/\D/g, '').slice(0, length ?? MOST_DIGITS)}
        onChangeText={change}
        inputProps={codeInput}
      />
      <Button label={texts?.confirm ?? 'CONFIRMAR'} debounceTime={500} onPress={confirm} />
      {resend && <Resend resend={resend} onError={onResendError} fixed={wait} texts={resending} />}
    </View>
  );
}

/** Makes the keyboard suggest the code from the SMS. */
export const codeInput = {
  keyboardType: 'number-pad',
  autoComplete: 'one-time-code',
  textContentType: 'oneTimeCode',
  autoFocus: true,
} as const;

interface ResendProps {
  resend(): Promise<unknown>;
  onError?(error: Error): void;
  fixed?: number;
  texts: Pick<typeof PORTUGUESE, 'resend' | 'resendIn'>;
}

function Resend({ resend, onError, fixed, texts }: ResendProps) {
  const [left, start] = useCountdown(fixed ?? FIRST_WAIT);
  const wait = useRef(FIRST_WAIT);

  async function press() {
    wait.current += 1;
    start(fixed ?? wait.current);
    if (!(await requestCode(resend, onError))) start(0);
  }

  return (
    <LinkNavigation
      accessibilityRole="button"
      iconName="ui-update"
      disabled={left > 0}
      label={left > 0 ? texts.resendIn(left) : texts.resend}
      onPress={() => void press()}
      style={{ alignSelf: 'center' }}
    />
  );
}
