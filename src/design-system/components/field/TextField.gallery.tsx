/*
 * Shows TextField and PasswordField in their main states, such as filled, masked, with an error,
 * disabled and without a label. One sample joins a long label with two icons at the end, where
 * space for the label is shortest.
 */
import { Sample } from '../../gallery';
import { PasswordField } from './PasswordField';
import { TextField } from './TextField';

/**
 * A placeholder given here wins over the mask's own. The first password has five of its eight
 * digits, to compare with an empty one.
 */
export default () => (
  <>
    <Sample title="Estados">
      <TextField label="Mensagem (opcional)" value="Jantar de sexta" />
      <TextField label="CPF" type="cpf" placeholder="000.000.000-00" hint="Só números" />
      <TextField label="Celular" type="phone" value="(61) 9999" error="Informe o telefone com DDD" />
      <TextField label="Agência" value="3476-2" disabled />
      <TextField placeholder="Sem rótulo" />
      <TextField label="Código" tooltipMessage="São os três números no verso do seu cartão, ao lado da assinatura." />
      <TextField
        label="Nome completo da pessoa que vai receber a encomenda em casa"
        size="large"
        tooltipMessage="Como está no documento"
        sufixIconButtonProps={{ iconProps: { name: 'ui-camera' }, accessibilityLabel: 'Ler o documento' }}
      />
    </Sample>
    <Sample title="Senha">
      <PasswordField label="Senha de 8 dígitos" kind="numeric" length="8-digit" value="12345" />
      <PasswordField label="Senha de 6 dígitos" kind="numeric" length="6-digit" />
    </Sample>
  </>
);
