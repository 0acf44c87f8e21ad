/*
 * Lets the customer pick one of their registered addresses for the purchase documents. The bank's
 * records are reduced to the shape that DeliveryChoice shows, and the picked entry is traced back
 * to its full record by sequence number. The draft remembers the pick, while the loaded list
 * decides whether it still counts.
 */
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { DeliveryChoice } from '@/journeys/address/DeliveryChoice';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../../shared/CreditPage';
import { ConsortiumTexts as Texts } from '../../constants';
import { supplierFlow } from '../flow';
import { getAddresses } from '../operations';
import type { Address } from '../records';

/**
 * The sequence number must be passed on, because onChange gets only this reduced form back and
 * needs the number to find the Address that the draft stores.
 */
const deliveryOf = (address: Address) => ({
  codigoSequencialEndereco: address.nrSeqlS,
  descricaoEndereco: address.txTipoEndS,
  textoLogradouro: address.txLgrS,
  textoComplemento: address.txCmptS,
  textoBairro: address.txBaiS,
  textoMunicipioEndereco: address.nomeMunicipio,
  siglaUf: address.siglaUf,
});

export default function CreditLetterAddressSelection(props: FlowProps) {
  const { draft, change, next } = useFlow(supplierFlow, props);
  const query = useAnswer(getAddresses);
  // Until the answer arrives the list is empty, so nothing is chosen and the button stays
  // disabled. The same happens if the address in the draft is no longer in the list.
  const { data: addresses = [] } = query;
  // Takes the current version, since the address may have been updated after it was chosen.
  const chosen = addresses.find(({ nrSeqlS }) => nrSeqlS === draft.address?.nrSeqlS);
  return (
    <CreditPage
      heading={draft.purpose.nomeTipoPagamento}
      title="Qual é o seu endereço?"
      text="Ele vai nos documentos do bem."
      footer={<Button label={Texts.ADVANCE_TEXT} disabled={!chosen} onPress={() => void next({ address: chosen })} />}
    >
      <Loaded
        query={query}
        empty={{
          iconName: 'ui-location',
          title: 'Você não tem endereço cadastrado',
          text: 'Cadastre um em Meu cadastro para continuar.',
          action: { label: 'Cadastrar endereço', opens: 'RegistrationAddresses' },
        }}
      >
        {(all) => (
          <DeliveryChoice
            label="Seus endereços"
            deliveries={all.map(deliveryOf)}
            value={chosen && deliveryOf(chosen)}
            onChange={({ codigoSequencialEndereco }) =>
              change({ address: all.find(({ nrSeqlS }) => nrSeqlS === codigoSequencialEndereco) })
            }
          />
        )}
      </Loaded>
    </CreditPage>
  );
}
