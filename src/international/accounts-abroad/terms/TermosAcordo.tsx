/*
 * Lists the customer's agreement terms on a screen of their own, accepted ones included. The terms
 * come with the customer's data from getCliente, and each row passes its codigo to the TermoAcordo
 * screen, which therefore has to find the term by that code.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { AbroadScreen, LoadedAbroad } from '../frame/AbroadScreen';
import { useRotulos } from '../frame/store';
import { getCliente } from './operations';

export default function TermosAcordo({ navigation }: ScreenProps) {
  const { termosDeAcordo, termoAceito, termoParaLer, semTermos } = useRotulos();
  // An answer without termos counts as an empty list, so the screen shows semTermos instead of
  // failing on map. The aceito flag changes just the description: an accepted term can still be
  // opened.
  return (
    <AbroadScreen title={termosDeAcordo}>
      <LoadedAbroad query={useAnswer(getCliente)} isPart>
        {({ termos = [] }) => (
          <CardRows empty={{ iconName: 'file-document', title: semTermos }}>
            {termos.map(({ codigo, titulo, aceito }) => (
              <NavigationLine
                key={codigo}
                label={titulo}
                description={aceito ? termoAceito : termoParaLer}
                onPress={() => navigation.navigate('TermoAcordo', { codigo })}
              />
            ))}
          </CardRows>
        )}
      </LoadedAbroad>
    </AbroadScreen>
  );
}
