import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Loaded } from '@/journeys/pages/Loaded';
import { getCreditLinesForClient } from '../lines/operations';
import { isOfFamily } from '../lines/registry';
import { CreditPage } from '../shared/CreditPage';
import { ContractChoice, NothingToRenew } from './ContractChoice';
import type { RenewalParams } from './entry';

/** The customer first chooses a line for the renewal. The one in the route is preselected, otherwise the first one. */
export default function Contracts({ navigation, route }: ScreenProps<RenewalParams>) {
  const query = useAnswer(getCreditLinesForClient);
  const [code, setCode] = useState(String(route.params.codeLine));
  const listed = query.data?.listaLinhaCredito.filter((line) => isOfFamily(line, 'renewal')) ?? [];
  // The line from the route is enough for a renewal, even if the bank doesn't list it.
  const given = { codigoLinhaCredito: Number(code), nomeLinhaCredito: 'Renovação' };
  const needsGiven = listed.length === 0 && !query.isLoading && isOfFamily(given, 'renewal');
  const lines = needsGiven ? [given] : listed;
  const options = lines.map((line) => ({ id: String(line.codigoLinhaCredito), label: line.nomeLinhaCredito }));
  const place = Math.max(
    options.findIndex(({ id }) => id === code),
    0,
  );
  if (lines.length === 0) {
    return (
      <CreditPage heading="Renovação">
        <Loaded query={query}>{() => <NothingToRenew />}</Loaded>
      </CreditPage>
    );
  }
  const { id } = options[place];
  return (
    <ContractChoice key={id} navigation={navigation} line={lines[place]} parcelSelected={route.params.parcelSelected}>
      {lines.length > 1 && <RadioButtonGroup label="Linha da renovação" options={options} selectedId={id} onSelect={setCode} />}
    </ContractChoice>
  );
}
