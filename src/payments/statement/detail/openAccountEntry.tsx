/*
 * Opens whatever an entry of the account statement leads to. Settled entries go to a server-driven
 * journey. Future ones first have their details fetched and then get a screen of their own, or a
 * bottom sheet with the data from the list if their kind is unknown or the bank refuses the
 * details.
 */
import { track } from '@/core/analytics';
import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { journeyRecord } from '@/core/records';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { writeOfAccount } from '@/journeys/amounts/of-account';
import { Note } from '@/journeys/pages/Note';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { alertError, run } from '@/journeys/task/run';
import { writeDay } from '../list/days';
import type { AccountEntry } from '../record/entry';
import type { WireFutureEntry } from '../record/types';
import { given } from './facts';
import { detailsType, mayCancel } from './kinds';
import { cancelListed, findDetail } from './schedule';

const partnerName = 'detalhamento-extrato';

/** The server-driven journey for all scheduled entries. */
export const FUTURE_DETAILING = journeyRecord({ partnerName, serviceName: 'central-detalhamentos', entryPoint: 'central' });

export async function openAccountEntry(entry: AccountEntry, navigation: Navigation) {
  if (entry.isFuture) await futureReleaseDetails(entry, navigation);
  else await navigateDailyItemDetail(entry, navigation);
}

async function navigateDailyItemDetail(entry: AccountEntry, navigation: Navigation) {
  track({ category: 'DETALHAMENTO_EXTRATO_LIQUIDADO', action: 'CLICK', name: entry.title });
  // The entry goes along exactly as the bank listed it, so that the journey can find it again by
  // its number and amount.
  const requestParams = { lancamento: entry.wire };
  const journey = journeyRecord({ partnerName, serviceName: 'cntr-dett-lqdd', entryPoint: 'detalhamento', requestParams });
  await open(journey, navigation);
}

/**
 * Only a refusal by the bank falls back to the sheet, together with the bank's reason. Other
 * failures are shown as an alert, and the customer stays in the list.
 */
async function futureReleaseDetails(entry: AccountEntry<WireFutureEntry>, navigation: Navigation) {
  const kind = detailsType(entry.wire);
  if (!kind) return showAsListed(entry);
  const request = await run(
    () => findDetail(entry.wire, kind),
    (failure) => (isRefusedQuestion(failure) ? showAsListed(entry, customerText(failure)) : alertError(failure)),
  );
  // After a failure there is no request, and the handler above has already told the customer. The
  // entry from the list goes along because the screen takes the sign of the amount and the right
  // to cancel from it.
  if (request) navigation.navigate(`ReleaseDetails${kind}`, { request, statement: entry.wire });
}

/**
 * Shows the data from the list if there is no screen for this type of entry, or if the bank refuses its details. It can still be
 * cancelled.
 */
function showAsListed({ title, note, cents, day, wire }: AccountEntry<WireFutureEntry>, refusal?: string) {
  // Here the amount keeps its sign, which also decides whether the other party is labelled as
  // payee or payer.
  const facts = given([
    { label: 'Valor', value: writeOfAccount(cents) },
    { label: 'Data', value: writeDay(day) },
    { label: cents < 0 ? 'Para' : 'De', value: note },
    { label: 'Documento', value: wire.numeroDocumento },
  ]);
  const close = openBottomSheet({
    title,
    children: (
      <>
        {facts.map((fact) => (
          <SimpleLine key={fact.label} {...fact} />
        ))}
        {refusal ? <Note>{refusal}</Note> : null}
      </>
    ),
    buttonGroupProps: mayCancel(wire)
      ? {
          children: <Button label="Cancelar agendamento" kind="secondary" onPress={() => void cancelListed(wire)} />,
        }
      : undefined,
    // `close` gets its value only when `openBottomSheet` returns, so it must be wrapped in a
    // function. Passing it directly would read it too early and throw.
    onPressButton: () => close(),
  });
}
