/*
 * Shows a short list of either sent or received transfers. The query fetches both kinds, and the
 * letter picks one of them here, on the device. The button opens the screen with all of them by
 * month.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { Loaded } from '@/journeys/pages/Loaded';
import type { OperationLetter } from '../codes';
import { fetchDossieAsync } from '../remittances/operations';
import { RemittanceRows } from '../remittances/RemittanceRows';

/**
 * Applied after filtering by letter, so five sent transfers appear even if newer received ones
 * come before them.
 */
const SHOWN = 5;

interface Props {
  /**
   * 'C' for received transfers and 'V' for sent ones, as seen by the bank.
   */
  letter: OperationLetter;
  title: string;
  empty: { title: string; text: string };
  navigation: Navigation;
}

/** The latest transfers, either sent or received, and a link to all of them. */
export function Recent({ letter, title, empty, navigation }: Props) {
  const query = useAnswer(fetchDossieAsync);
  return (
    <Loaded
      query={query}
      listIn={(all) => all.filter(({ codigoTipoOperacaoCambial }) => codigoTipoOperacaoCambial === letter)}
      empty={{ iconName: 'travel-globe', ...empty }}
    >
      {(_, list) => (
        <>
          <RemittanceRows title={title} list={list.slice(0, SHOWN)} navigation={navigation} />
          <Button
            label="Ver todas por mês"
            kind="transparent"
            size="small"
            onPress={() => navigation.navigate('RemessasCambio')}
          />
        </>
      )}
    </Loaded>
  );
}
