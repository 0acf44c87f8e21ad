/*
 * Asks for the description of a request, whose text the parent holds, and rejects one that is
 * empty or only spaces.
 */
import { TextField } from '@/design-system/components/field/TextField';

const NAME_LENGTH = 40;

/** The reason for a request. */
export const NameField = (props: { value: string; onChangeText(text: string): void }) => (
  <TextField
    {...props}
    name="descricao"
    label="Descrição"
    hint="Quem paga vê este texto"
    maxLength={NAME_LENGTH}
    customValidation={(text = '') => (text.trim() ? '' : 'Diga a que se refere a solicitação')}
  />
);
