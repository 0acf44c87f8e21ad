/*
 * Shows the first few payments of the selected account on the home screen, with a button that
 * leads to the full activity. An account without payments gets no card at all, not even the title.
 * The button hands over the month of the first entry, so the activity opens where there is
 * something to see.
 */
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { monthOf } from '@/design-system/calendar/months';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { AtividadeRow } from '../account/AtividadeRow';
import { getAtividadeConta } from '../account/operations';
import { LoadedAbroad } from '../frame/AbroadScreen';
import { useConta, useRotulos } from '../frame/store';

/**
 * The most rows shown. With ten entries the first three appear, and with two entries both do.
 * Nothing is sorted here, so the bank's answer must already start with the latest entry.
 */
const SHOWN = 3;

/** The latest payments in and out. */
export function LatestEntries({ navigation }: { navigation: Navigation }) {
  const { siglaAgencia, numeroConta, moeda } = useConta();
  const { ultimosLancamentos, verTudo } = useRotulos();
  // The branch and account number are part of the query, so selecting another account asks for
  // that account's payments.
  const activity = useAnswer(getAtividadeConta, { siglaAgencia, numeroConta });
  return (
    <LoadedAbroad query={activity} isPart>
      {({ objetoRetorno: entries = [] }) =>
        entries.length === 0 ? null : (
          <View style={{ gap: 12 }}>
            <CardRows title={ultimosLancamentos}>
              {entries.slice(0, SHOWN).map((entry) => (
                <AtividadeRow key={entry.id} entry={entry} moeda={moeda} />
              ))}
              <Button
                key="all"
                kind="transparent"
                size="small"
                width="auto"
                label={verTudo}
                // The current month may still be empty.
                onPress={() => navigation.navigate('AtividadeConta', { month: monthOf(entries[0].data) })}
              />
            </CardRows>
          </View>
        )
      }
    </LoadedAbroad>
  );
}
