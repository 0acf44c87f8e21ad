/*
 * Turns the terms that are not yet accepted into warning rows that open TermoAcordo. It reads the
 * same getCliente answer as the list of terms, so a row goes away once that answer says aceito.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { useRotulos } from '../frame/store';
import { getCliente } from './operations';

/** Shows on the home screen that there are terms to accept. */
export function TermsNotice({ navigation }: { navigation: Navigation }) {
  const { termoPendente } = useRotulos();
  // While the answer is loading, has failed or has no termos, this becomes an empty list, so no
  // warning appears before there is data to support it.
  const waiting = useAnswer(getCliente).data?.termos?.filter(({ aceito }) => !aceito) ?? [];
  return (
    <CardRows>
      {waiting.map(({ codigo, titulo }) => (
        <NavigationLine
          key={codigo}
          label={titulo}
          description={termoPendente}
          prefixIconProps={{ name: 'ui-warning' }}
          onPress={() => navigation.navigate('TermoAcordo', { codigo })}
        />
      ))}
    </CardRows>
  );
}
