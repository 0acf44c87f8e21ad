/*
 * Shows where the car can be inspected for a given proposal, with the address, opening hours and a
 * line that calls the place. The query's state is handed to Loaded, which gets the list's location
 * and a text for when no place is found.
 */
import { KovLinking } from '@/core/files';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { onlyDigits } from '@/core/text';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { LinkLine } from '../../kit/LinkLine';
import { listInspectionPlaces } from '../operations';

/**
 * Punctuation and spaces are stripped from the number before it goes into the link. Opening it
 * goes through run, as the device may be unable to make calls.
 */
const call = (phone: string) => run(() => KovLinking.openURL(`tel://${onlyDigits(phone)}`));

export default function InspectionPlacesScreen({ route }: ScreenProps<{ proposalId: number }>) {
  // The proposal's number comes from the hiring answer by way of the success screen.
  const query = useAnswer(listInspectionPlaces, { numeroProposta: route.params.proposalId });
  return (
    <ScreenContainer header="Postos de vistoria">
      <Loaded
        query={query}
        listIn={({ listaPosto }) => listaPosto}
        empty={{
          iconName: 'ui-location',
          title: 'Nenhum posto perto de você',
          text: 'A seguradora vai ligar para combinar a vistoria.',
        }}
      >
        {({ listaPosto = [] }) =>
          listaPosto.map(({ nomePosto, textoEndereco, textoHorario, textoTelefone }) => (
            <CardRows key={nomePosto} title={nomePosto}>
              <LinkLine
                icon="ui-phone"
                label={`Ligar para ${textoTelefone}`}
                description={`${textoEndereco}\n${textoHorario}`}
                onPress={() => void call(textoTelefone)}
              />
            </CardRows>
          ))
        }
      </Loaded>
    </ScreenContainer>
  );
}
