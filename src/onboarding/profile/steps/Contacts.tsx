/*
 * Collects the applicant's e-mail and mobile number and saves them as one step. The code that
 * releases the phone is requested on a later page, so the number must reach the bank first.
 */
import { onlyDigits } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import type { Values } from '@/design-system/form';
import { withToken } from '../../guided/access';
import { completeStep } from '../journey/JourneyNavigator';
import { saveContacts } from '../journey/operations';
import { StepPage, type StepProps } from '../journey/StepPage';

/**
 * Normalizes both values before sending: the e-mail is trimmed and put in lower case, and "(00)
 * 00000-0000" becomes "00000000000".
 */
const save = ({ email, cellphone }: Values) =>
  saveContacts(withToken({ email: email.trim().toLowerCase(), celular: onlyDigits(cellphone) }));

export default function Contacts({ navigation }: StepProps) {
  return (
    <StepPage
      navigation={navigation}
      title="Como entramos em contato com você?"
      label="AVANÇAR"
      onSubmit={(values) => completeStep(navigation, () => save(values))}
    >
      <TextField name="email" label="E-mail" type="email" placeholder="voce@exemplo.com.br" required />
      <SectionHeading>Agora vamos liberar o seu telefone.</SectionHeading>
      <TextField name="cellphone" label="Celular (com DDD)" type="mobile" placeholder="(00) 00000-0000" required />
    </StepPage>
  );
}
