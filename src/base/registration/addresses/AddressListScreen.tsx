/*
 * Lists the addresses and turns a press on one into the next step of a flow. Companies get their
 * own actions, while other customers choose from a menu. Nothing is changed here: each menu choice
 * leads to the form or to CardInfos, and deletion first passes through a bottom sheet. The step
 * given along tells the next screen what to do.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { choose } from '@/journeys/asking/choose';
import { Loaded } from '@/journeys/pages/Loaded';
import { hasAnswered } from '@/journeys/task/refused';
import { KovBottomSheet } from '@/ui-kit/overlays/KovBottomSheet';
import { KovInformativeSheet } from '@/ui-kit/overlays/KovInformativeSheet';
import { AddressCard } from './AddressCard';
import { asksForProof, Step, toReview } from './address';
import { offerActions } from './company/actions';
import type { BankAddress } from './operations';
import { loadAddresses } from './query';

/**
 * The sheet below and the calls that show and hide it find each other by this id.
 */
const DELETE_ADDRESS = 'DELETE_ADDRESS';

/** The customer's home, work and postal addresses. */
export default function AddressListScreen({ navigation }: ScreenProps) {
  const query = useAnswer(loadAddresses);
  // The sheet is a single one for the whole list, so it learns from here which address it is
  // about.
  const [pressed, setPressed] = useState<BankAddress>();

  // Hands the address to CardInfos, where the step is carried out after another confirmation.
  const review = (address: BankAddress, step: Step) => navigation.navigate('CardInfos', toReview(address, step));

  async function press(address: BankAddress) {
    // Companies leave here, so the menu and the sheet below serve only the other customers.
    if (KovUser.isPJ()) return offerActions(navigation, address);
    // The first option depends on the address: one that still needs a proof offers the upload, any
    // other can be confirmed as it is.
    const confirm = asksForProof(address.codigoNotificacao)
      ? { label: 'Enviar comprovante', iconName: 'ui-upload', value: Step.UPLOAD_RECEIPT }
      : { label: 'Este endereço continua certo', iconName: 'check', value: Step.REVALIDATE_ADDRESS };
    const step = await choose<Step>({
      title: address.textoTipoEndereco,
      options: [
        confirm,
        { label: 'Editar', iconName: 'ui-edit', value: Step.EDIT_ADDRESS },
        { label: 'Excluir', iconName: 'ui-delete', value: Step.DELETE_ADDRESS },
      ],
    });
    // Editing needs the form first, so it skips CardInfos for now. The form leads there
    // afterwards.
    if (step === Step.EDIT_ADDRESS) navigation.navigate('CepSearchScreen', toReview(address, step));
    else if (step === Step.DELETE_ADDRESS) {
      // Set before the sheet opens, because its text and both its buttons use this address.
      setPressed(address);
      KovBottomSheet.show(DELETE_ADDRESS);
    } else if (step) review(address, step);
  }

  // Makes the handler for either button. Both hide the sheet and move on, so the second button
  // isn't a mere cancel: it starts the confirmation that the address is still right.
  const answerSheet = (step: Step) => () => {
    KovBottomSheet.hide(DELETE_ADDRESS);
    if (pressed) review(pressed, step);
  };

  return (
    <ScreenContainer
      header="Endereços"
      footer={
        hasAnswered(query) && (
          <Button label="Adicionar endereço" onPress={() => navigation.navigate('CepSearchScreen', { step: Step.ADD_ADDRESS })} />
        )
      }
    >
      <Loaded
        query={query}
        empty={{ iconName: 'ui-location', title: 'Nenhum endereço', text: 'Adicione um para receber cartões e cartas.' }}
      >
        {(list) =>
          list.map((address) => (
            <AddressCard key={address.numeroSequencialEndereco} address={address} onPress={() => void press(address)} />
          ))
        }
      </Loaded>
      <KovBottomSheet id={DELETE_ADDRESS} dismissOnOutsidePress>
        <KovInformativeSheet
          theme="critical"
          title="Excluir este endereço?"
          description={pressed?.textoLogradouro}
          primaryButtonTitle="Excluir"
          onPressOk={answerSheet(Step.DELETE_ADDRESS)}
          secondaryButtonTitle="Ele continua certo"
          secondaryButtonOnPress={answerSheet(Step.REVALIDATE_ADDRESS)}
        />
      </KovBottomSheet>
    </ScreenContainer>
  );
}
