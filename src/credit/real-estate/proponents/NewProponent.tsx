/*
 * Adds another buyer to a proposal. What is typed is kept in a draft per proposal, and submitting
 * sends it to the bank, clears it and goes back.
 */
import type { ScreenProps } from '@/core/navigation';
import { onlyDigits } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { CreditPage } from '../../shared/CreditPage';
import { createDrafts, useDraft } from '../../shared/drafts';
import { saved } from '../../shared/saved';
import { MaskedField } from '../MaskedField';
import { includeProponent } from './operations';

/**
 * The keys are the names that `includeProponent` expects, which lets `submit` spread the draft
 * into the request.
 */
const EMPTY = { cpf: '', nome: '', email: '', telefone: '' };
const drafts = createDrafts<typeof EMPTY>();

export default function NewProponent({ navigation, route }: ScreenProps<{ proposalNumber: string }>) {
  const { proposalNumber } = route.params;
  const { draft, change, clear } = useDraft(drafts, proposalNumber, EMPTY);

  async function submit() {
    // The CPF and the phone number are typed with punctuation, but the bank gets digits. An empty
    // phone number stays an empty string.
    const proponent = { ...draft, cpf: onlyDigits(draft.cpf), telefone: onlyDigits(draft.telefone) };
    // After a failure the draft and the screen remain, so nothing has to be typed again.
    if (!(await saved(() => includeProponent({ numeroProposta: proposalNumber, ...proponent })))) return;
    clear();
    navigation.goBack();
  }

  // `name` is both the field's name and the key in the draft, so each field changes its own entry.
  const field = (name: keyof typeof EMPTY, label: string) => ({
    name,
    label,
    value: draft[name],
    onChangeText: (text: string) => change({ [name]: text }),
  });
  return (
    <CreditPage
      heading="Novo proponente"
      title="Quem compra com você?"
      text="A renda dessa pessoa conta na análise de crédito."
      onSubmit={() => void submit()}
      footer={<Button label="Incluir na proposta" onPressFormBehavior="submit" />}
    >
      <MaskedField type="cpf" {...field('cpf', 'CPF')} wrong="O CPF é inválido" />
      <TextField {...field('nome', 'Nome completo')} required maxLength={60} />
      <TextField type="email" {...field('email', 'E-mail')} hint="Pode ficar para depois." />
      <TextField type="phone" {...field('telefone', 'Celular')} hint="Pode ficar para depois." />
    </CreditPage>
  );
}
