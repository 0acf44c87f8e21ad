import { type ComponentProps, useRef } from 'react';
import { SecretField, type SecretFieldHandle } from './SecretField';

type Props = Pick<ComponentProps<typeof SecretField>, 'length' | 'alphanumeric' | 'autoFocus' | 'errors'>;

/** Two fields for a new password. The form receives two handles, `next` and `repeated`. */
export function NewSecretFields({ autoFocus, errors, ...kind }: Props) {
  const next = useRef<SecretFieldHandle>(null);
  const spoken = `Nova senha de ${kind.length} dígitos`;
  return (
    <>
      <SecretField ref={next} name="next" label="Nova senha" accessibilityLabel={spoken} autoFocus={autoFocus} {...kind} />
      <SecretField name="repeated" repeats={next} errors={errors} label="Repita a nova senha" {...kind} />
    </>
  );
}
