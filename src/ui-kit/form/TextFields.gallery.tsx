/*
 * Gallery samples of the two text fields in different states. The password sample holds five of
 * its six digits, the message sample combines a counter with three lines, and the last group shows
 * `KovInput` on its own, without a form. The card number sample requests its error through the
 * handle as soon as `onRef` receives it, so the long label and the long message are seen together.
 */
import { Sample } from '@/design-system/gallery';
import { KovFormItem } from './KovFormItem';
import { KovInput } from './KovInput';

export default () => (
  <>
    <Sample title="KovFormItem">
      <KovFormItem first resetMargins label="Valor" type="money" value="R$ 120,00" />
      <KovFormItem resetMargins label="CPF" type="cpf" placeholder="000.000.000-00" />
      <KovFormItem resetMargins label="Agência" type="agencia" />
      <KovFormItem resetMargins label="Mensagem" showCharacterCounter maxLength={140} numberOfLines={3} value="Jantar de sexta" />
      <KovFormItem resetMargins label="Senha de 6 dígitos" type="password6" value="12345" />
      <KovFormItem resetMargins label="Chave Pix" leftFloatLabelIcon="key" rightFloatLabelIcon="interface-information" />
      <KovFormItem resetMargins label="Nome" value="Marina Azevedo" disabled />
      <KovFormItem resetMargins label="Sem borda" borderless value="Conta corrente" />
    </Sample>
    <Sample title="KovInput">
      <KovInput
        resetMargins
        label="Número do cartão que você quer cadastrar para as próximas compras"
        type="only-numbers"
        onRef={(field) => field.changeColorBorder('Verifique o número do cartão. Mín. 14 dígitos')}
      />
      <KovInput resetMargins label="Celular" type="cel-phone" options={{ withDDD: true }} value="61999990000" />
    </Sample>
  </>
);
