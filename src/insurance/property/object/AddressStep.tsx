/*
 * Lets the customer pick a stored address or type another one, then puts it into the draft
 * together with the insurer's questions. The address list is asked for once the gate is open, and
 * the screen can go on only when that request has settled. On submit, goOn makes sure that a
 * quotation with questions exists, copies the address into those questions and passes everything
 * to quote.next.
 */
import { useState } from 'react';
import { optional, useAskedOnce } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import type { Values } from '@/design-system/form';
import { AddressFields } from '@/journeys/address/AddressFields';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { type AuthorizationGate, useGate } from '../../kit/gates';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { type Sale, useQuote } from '../../quote/quote';
import { addressContact, readAddress, typedAddress } from '../contacts';
import { type PropertyDraft, readQuotation } from '../draft';
import type { PropertyOperations } from '../operations';
import { applyRiskAddress, readQuestion } from './questionary';
import { loadChassisQuestionnaire } from './saveInsuredObject';

const OTHER = 'other';

interface Props extends FlowProps {
  sale: Sale<PropertyDraft>;
  operations: PropertyOperations;
  gate: AuthorizationGate;
  title: string;
}

/** Creates a quote at the insurer, and loads its questions. */
async function startQuotation(operations: PropertyOperations) {
  // The calls can't run side by side: loading the questions needs the locator and the chassis id
  // of the new quotation.
  const started = await readQuotation(await operations.includeQuotation());
  return { ...started, questionary: (await loadChassisQuestionnaire(operations, started)).map(readQuestion) };
}

/** The first step: the address of the property to insure. The quote is only created when the customer continues. */
export function AddressStep({ sale, operations, gate, title, ...props }: Props) {
  const isOpen = useGate(gate);
  const quote = useQuote(props, { sale });
  // A list that only arrives later would take the place of the address that the customer has typed.
  const query = useAskedOnce(async () => (await optional(operations.consultListUserAddress())) ?? null, { enabled: isOpen });
  // Stays undefined until the customer picks something, so that the preselection below can still
  // follow the list when it arrives.
  const [chosenId, setChosenId] = useState<string>();
  useBack(quote.close);

  // The data is undefined while the request is open, and null if the list couldn't be had. Both
  // count as no addresses here, but only null shows the note and lets the customer go on.
  const addresses = (query.data ?? []).map(readAddress);
  const contacts = addresses.map(addressContact);
  // With stored addresses the first one is preselected. Without them this is OTHER, which opens
  // the fields for typing.
  const selectedId = chosenId ?? contacts[0]?.id ?? OTHER;

  async function goOn(values: Values) {
    const { questionary: known } = quote.draft;
    // Questions in the draft mean that a quotation already exists. Coming back to this step thus
    // changes the address without creating a second quotation.
    const started = known ? { questionary: known } : await run(() => startQuotation(operations));
    if (!started) return;
    // The contacts are mapped from the addresses in the same order, so a position in one fits the
    // other. OTHER matches no stored address and leads to the typed values.
    const address = addresses.find((_, place) => contacts[place].id === selectedId) ?? typedAddress(values);
    const questionary = applyRiskAddress(started.questionary, address);
    await quote.next({ ...started, insuredAddress: address, questionary });
  }

  return (
    <QuoteScreen quote={quote} leavesAtOnce title={title} next={query.data !== undefined && {}} onSubmit={goOn}>
      <Loaded query={query}>
        {(known) => (
          <>
            {known ? (
              <RadioButtonGroup
                accessibilityLabel="Endereço do imóvel"
                options={[
                  ...contacts.map(({ id, label, description }) => ({ id, label, description })),
                  { id: OTHER, label: 'Outro endereço' },
                ]}
                selectedId={selectedId}
                onSelect={setChosenId}
              />
            ) : (
              <Note>Não foi possível consultar seus endereços. Informe o do imóvel.</Note>
            )}
            {selectedId === OTHER && <AddressFields />}
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
