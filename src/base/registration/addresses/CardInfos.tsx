/*
 * Shows an address with the button for the current step and carries that step out once the
 * customer confirms. Proof uploads are handed to ReceiptUpload instead. Companies go on through
 * sendAddress, while other customers sign and then land on the validation screen or back on the
 * list. If the street is missing, the address is first completed from its postal code, and the
 * button waits for that.
 */
import { KovNavigation, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { lookUpAddress } from '@/journeys/address/lookUpAddress';
import { PostalCode } from '@/journeys/address/postal-code';
import { useBack } from '@/journeys/flow/useBack';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { type FlowAddress, formatZipCode, type Review, Step } from './address';
import { askToCancel, sendAddress } from './company/steps';
import { ReceiptUpload } from './ReceiptUpload';
import { signedSteps } from './steps';

/** Shows an address for confirmation before it is changed. */
export default function CardInfos({ navigation, route: { params } }: ScreenProps<Review>) {
  // Some callers only pass a postal code.
  const query = useAnswer(complete, params);
  const { step } = params;
  const isCompany = KovUser.isPJ();
  // A company leaving any step but the upload is asked about cancelling first. The others simply
  // go back.
  useBack(() => (isCompany && step !== Step.UPLOAD_RECEIPT ? void askToCancel(navigation) : KovNavigation.goBackOrCloseBundle()));
  // This return must stay below the hooks, since React needs the same hooks in the same order on
  // each render.
  if (step === Step.UPLOAD_RECEIPT) return <ReceiptUpload navigation={navigation} address={params.address} />;
  const { title, button, sign } = signedSteps[step];

  async function confirm(address: FlowAddress) {
    if (isCompany) return sendAddress(navigation, { ...params, address });
    // The address on display is sent, with what the lookup added, not the one from params.
    const done = await sign({ ...params, address }, () => navigation.push('RegistrationAddresses'));
    if (!done) return;
    // The number in the answer wins. The address's own one steps in only if the answer has none,
    // while a new address may have no number before it is saved.
    const { numeroSequencialEndereco = address.numeroSequencialEndereco }: Partial<FlowAddress> = done.answer;
    // A deleted address has nothing left to validate. Without a number the customer returns to the
    // list as well and sees that the address was saved.
    if (step !== Step.DELETE_ADDRESS && numeroSequencialEndereco)
      return navigation.replace('ValidateAddressAutoRedirect', { numeroSequencialEndereco });
    navigation.navigate('RegistrationAddresses');
    showToast({ message: step === Step.DELETE_ADDRESS ? 'Endereço excluído' : 'Endereço salvo' });
  }

  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={
        query.data && (
          <Button
            label={button}
            kind={step === Step.DELETE_ADDRESS ? 'critical' : 'primary'}
            onPress={() => query.data && void confirm(query.data)}
          />
        )
      }
    >
      <Title>{title}</Title>
      <Loaded query={query} what="o endereço">
        {(address) => <Details details={describe({ ...params, address })} />}
      </Loaded>
    </ScreenContainer>
  );
}

async function complete({ address, CEP }: Review): Promise<FlowAddress> {
  // Only undefined starts a lookup. An empty street counts as known.
  if (address.logradouro !== undefined) return address;
  const found = await lookUpAddress(PostalCode.digits(CEP));
  // The caller's fields are spread over the found ones and win. The town's code is set after the
  // spread, so a null from the caller is filled in too.
  return {
    logradouro: found.textoLogradouro,
    bairro: found.textoBairro,
    cidade: `${found.textoMunicipioEndereco} - ${found.siglaUf}`,
    ...address,
    codMunicipio: address.codMunicipio ?? found.codigoMunicipio,
  };
}

/**
 * Rows without a value are dropped. A date such as "01.02.2020" is shown as "01/02/2020", and the
 * row about mail is always there because both its texts are filled.
 */
const describe = ({ address, type, CEP }: Review) =>
  [
    { label: 'Tipo', value: type },
    { label: 'Imóvel', value: address.imovel?.label },
    { label: 'Endereço', value: [address.logradouro, address.numero].filter(Boolean).join(', ') },
    { label: 'Bairro', value: address.bairro },
    { label: 'Cidade', value: address.cidade },
    { label: 'CEP', value: formatZipCode(CEP) },
    { label: 'Desde', value: address.data?.replaceAll('.', '/') },
    { label: 'Correspondência', value: address.correspondencia ? 'Recebe aqui' : 'Não recebe aqui' },
  ].flatMap(({ label, value }) => (value ? [{ label, value }] : []));
