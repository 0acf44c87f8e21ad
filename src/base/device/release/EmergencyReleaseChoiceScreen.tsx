/*
 * Offers the ways to release this phone and opens the screen of the chosen one. The caller's two
 * flags decide whether SMS and computer appear; address and cash machine don't depend on them. The
 * SMS way first collects data about the device, because PhoneRelease and the selfie check get it
 * through the params. The release's term opens in a bottom sheet, which loads its text by itself.
 */
import { View } from 'react-native';
import { FacetecFlags } from '@/base/security';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { DeviceLocationInfo } from '../DeviceLocationInfo';
import { requestEmergencyContract } from '../operations';
import type { ReleaseParams } from './phone-release';

/**
 * The request belongs to the EmergencyTerm component, so the term is fetched when the sheet shows
 * it, not when this screen opens.
 */
const openEmergencyTerm = () => openBottomSheet({ children: <EmergencyTerm /> });

function EmergencyTerm() {
  const query = useAnswer(requestEmergencyContract);
  return (
    <View style={{ gap: 12 }}>
      <Title>Termo de liberação emergencial</Title>
      <Loaded query={query} isPart>
        {(paragraphs) => paragraphs.map((paragraph) => <Paragraph key={paragraph}>{paragraph}</Paragraph>)}
      </Loaded>
    </View>
  );
}

/**
 * In spite of the `use` in its name, this is called in a press handler, where a React hook
 * couldn't run.
 */
const recognisesFaces = FacetecFlags.useFacetec;

/** Lets the customer choose how to release this phone. */
export default function EmergencyReleaseChoiceScreen({
  navigation,
  route: { params },
}: ScreenProps<{ telephoneAuthorized: boolean; computerAuthorized: boolean }>) {
  const { telephoneAuthorized, computerAuthorized } = params;

  async function releaseByPhone() {
    // A failed lookup mustn't block the release. It gives an empty object, so jsonDadoAmbiente
    // becomes the text "{}".
    const surroundings = await DeviceLocationInfo.getDeviceInfo().catch(() => ({}));
    // releaseBySelfie sends jsonDadoAmbiente along with the picture, and useFacetec decides
    // whether PhoneRelease offers a selfie.
    const release: ReleaseParams = {
      loginAccessArea: 'LIBERACAO_EMERGENCIAL',
      jsonDadoAmbiente: JSON.stringify(surroundings),
      useFacetec: recognisesFaces(),
    };
    navigation.navigate('PhoneRelease', release);
  }

  // A flag that is false leaves `false` in the list, and the filter removes it. With
  // telephoneAuthorized false and computerAuthorized true, four entries become three: computer,
  // address and cash machine. The filter compares with `false` alone, so the flags must be real
  // booleans: undefined would stay in the list and break the destructuring below.
  const ways = [
    telephoneAuthorized && {
      label: 'Código por SMS',
      description: 'Enviamos para um telefone do seu cadastro',
      iconName: 'ui-mobile',
      open: releaseByPhone,
    },
    computerAuthorized && {
      label: 'Computador',
      description: 'Em um que você já usa com o Kov',
      iconName: 'ui-laptop',
      open: () => navigation.navigate('ComputerRelease'),
    },
    {
      label: 'Endereço',
      description: 'Confirme onde você mora',
      iconName: 'ui-location',
      open: () => navigation.navigate('DeviceReleaseAddress'),
    },
    {
      label: 'Caixa eletrônico',
      description: 'Com o seu cartão',
      iconName: 'money-atm',
      open: () => navigation.navigate('AtmOrientationsScreen', params),
    },
  ].filter((way) => way !== false);

  return (
    <ScreenContainer header={<NavbarHeader />}>
      <Title size="large">Como você quer liberar este celular?</Title>
      <CardRows>
        {ways.map(({ label, description, iconName, open }) => (
          <NavigationLine
            key={label}
            label={label}
            description={description}
            prefixIconProps={{ name: iconName }}
            onPress={() => void open()}
          />
        ))}
      </CardRows>
      <View>
        <Caption>Ao liberar, você concorda com o</Caption>
        <LinkNavigation label="Termo de liberação emergencial" size="small" onPress={openEmergencyTerm} />
      </View>
    </ScreenContainer>
  );
}
