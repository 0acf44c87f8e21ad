/*
 * Shows the classic form with and without fields, and the ways to ask for a password outside a
 * form.
 */
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { KovButton } from '../basics/KovButton';
import { KovForm } from './KovForm';
import { KovFormItem } from './KovFormItem';
import { KovPasswordInput } from './KovPasswordInput';
import { KovTextModal } from './KovTextModal';

/**
 * Runs when its button is pressed, as the dialog is opened by a call and isn't part of the
 * sample's own tree.
 */
const askPassword = () =>
  KovTextModal.show({
    title: 'Ativar biometria',
    iconName: 'lock',
    bodyText: 'Digite sua senha para entrar com a digital a partir de agora.',
    inputType: 'password',
    textLabel: 'Senha de 8 dígitos',
    requiredMessage: 'O campo Senha é obrigatório.',
  });

/**
 * The form with fields stretches to fill its parent, so it needs the fixed height. Without
 * children it draws just its buttons and takes their height. `passwordInputType` decides both the
 * label and the type of the password field.
 */
export default () => (
  <>
    <Sample title="KovForm">
      <View style={{ height: 420 }}>
        <KovForm
          actionNamePasswordButton="CONFIRMAR"
          actionNameThirdButton="LIMPAR"
          passwordInputType="password6"
          onPasswordButtonSubmit={() => {}}
        >
          <KovFormItem formID="valor" first label="Valor" type="money" required minValue={10} maxValue={500} />
          <KovFormItem formID="cpf" label="CPF de quem recebe" type="cpf" required />
        </KovForm>
      </View>
    </Sample>
    <Sample title="KovForm sem campos">
      <KovForm actionName="NOVO ATENDIMENTO" />
    </Sample>
    <Sample title="KovPasswordInput, KovTextModal">
      <KovPasswordInput title="ASSINAR" />
      <KovButton secondary title="ATIVAR BIOMETRIA" onPress={askPassword} />
    </Sample>
  </>
);
