/*
 * Draws the radio, checkbox, switch and picker components with fixed texts for the gallery. The
 * same accounts feed a radio group and a checkbox group, and the same months feed both pickers.
 * The choices aren't stored here, so a sample can only change through state that its component
 * keeps itself.
 */
import { Sample } from '@/design-system/gallery';
import { KovText } from '../basics/KovText';
import { KovPicker } from '../form/KovPicker';
import { KovCheckBox } from './KovCheckBox';
import { KovCheckBoxGroup } from './KovCheckBoxGroup';
import { KovRadioButton } from './KovRadioButton';
import { KovRadioGroup } from './KovRadioGroup';
import { KovSwitch } from './KovSwitch';

/**
 * The entries range from a short text to one long enough to wrap, with and without a second line.
 * The checkbox group takes the first three, so the disabled one only appears among the radio
 * buttons. Moving entries changes both samples.
 */
const accounts = [
  { text: 'Conta corrente 58.120-9', textRight: 'R$ 4.382,17', value: 'cc' },
  { text: 'Poupança', textRight: 'R$ 12.900,00', secondLabel: 'Data da renovação', secondLabelRight: '12/01/2027', value: 'cp' },
  { text: 'Conta conjunta que precisa da assinatura das duas pessoas titulares', textRight: 'R$ 1.050.382,17', value: 'cj' },
  { text: 'Conta salário', secondLabel: 'Não envia Pix', value: 'cs', disabled: true },
];
/**
 * Sets the side margins to 0 through style. The switches get withMargins={false} for this instead.
 */
const flush = { marginHorizontal: 0 };
/**
 * The position becomes the value, so Janeiro is 0, Fevereiro 1 and Março 2. These are numbers,
 * while the first picker's selectedValue is the text "1".
 */
const months = ['Janeiro', 'Fevereiro', 'Março'].map((label, value) => ({ value, label }));

/**
 * The second radio group gets its buttons as children instead of options, and one of them has a
 * second action with its own icon and label. The checkbox group offers three entries but allows
 * two, so its limit can be reached by tapping.
 */
export default () => (
  <>
    <Sample title="KovRadioGroup">
      <KovRadioGroup label="De onde sai o dinheiro?" options={accounts} selectedIndex={1} style={flush} />
      <KovRadioGroup style={flush}>
        <KovRadioButton value={1}>
          <KovText medium>(61) •••••-1234</KovText>
        </KovRadioButton>
        <KovRadioButton
          value={2}
          text="Endereço de entrega"
          secondLabel="Rua das Acácias, 120"
          secondaryPress={() => {}}
          secondaryPressIcon="ui-edit"
          secondaryPressAccessibility="Mudar endereço"
        />
      </KovRadioGroup>
    </Sample>
    <Sample title="KovCheckBox">
      <KovCheckBox text="Li e aceito o contrato de adesão e a política de privacidade do banco" style={flush} />
      <KovCheckBox
        checked
        text="Contrato 4.120"
        textRight="R$ 320,00"
        secondLabel="Vencimento"
        secondLabelRight="10/01"
        style={flush}
      />
      <KovCheckBoxGroup text="Quais avisos você quer?" items={accounts.slice(0, 3)} maxChecked={2} style={flush} />
    </Sample>
    <Sample title="KovSwitch">
      <KovSwitch title="Repetir transferência" withBottomBorder withMargins={false} />
      <KovSwitch
        value
        withMargins={false}
        title="Autorizo o pagamento alternativo."
        subtitle="Caso o cartão de crédito não seja aprovado, autorizo que o débito aconteça em minha conta corrente."
      />
      <KovSwitch title="Avisar por mensagem" loading withMargins={false} />
    </Sample>
    <Sample title="KovPicker">
      <KovPicker first label="Mês" items={months} selectedValue="1" style={flush} />
      <KovPicker first items={months} placeholderText="Escolha o mês" style={flush} />
    </Sample>
  </>
);
