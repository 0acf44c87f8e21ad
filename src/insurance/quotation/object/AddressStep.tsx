/*
 * Opens a quotation with the insurer and asks for the address of the property to insure. Once the
 * gate is open, the quotation is created, and its questions and the customer's addresses are
 * loaded. The customer picks one of these or types another, and only then do the quotation, the
 * user and the questions with the address applied go into the draft for the later steps.
 */
import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import type { Values } from '@/design-system/form';
import { AddressFields } from '@/journeys/address/AddressFields';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { type AuthorizationGate, useGate } from '../../kit/gates';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { type Sale, useQuote } from '../../quote/quote';
import { addressContact, readAddress, typedAddress } from '../contacts';
import { type QuotationDraft, readQuotation } from '../draft';
import type { QuotationOperations } from '../operations';
import { applyRiskAddress, readQuestion } from './questionary';
import { loadChassisQuestionnaire } from './saveInsuredObject';

/**
 * Marks the choice of a typed address, so it must differ from the ids of the listed contacts.
 */
const OTHER = 'other';

interface Props extends FlowProps {
  sale: Sale<QuotationDraft>;
  operations: QuotationOperations;
  gate: AuthorizationGate;
  title: string;
}

/** Creates a quote, and loads its questions and the customer's addresses. */
async function startQuotation(operations: QuotationOperations) {
  const started = readQuotation(await operations.includeQuotation());
  // These requests don't depend on each other, so they run together, but the questionnaire needs
  // the quotation created above. If either fails, the whole start fails.
  const [questions, addresses] = await Promise.all([
    loadChassisQuestionnaire(operations, started),
    operations.consultListUserAddress(),
  ]);
  return { ...started, questionary: questions.map(readQuestion), addresses: addresses.map(readAddress) };
}

/** The first step: the address of the property to insure. */
export function AddressStep({ sale, operations, gate, title, ...props }: Props) {
  const isOpen = useGate(gate);
  const quote = useQuote(props, { sale, draftOf: () => ({}) });
  const query = useAskedOnce(() => startQuotation(operations), { enabled: isOpen });
  const [chosenId, setChosenId] = useState<string>();
  // As this is the first step, going back closes the quote.
  useBack(props.navigation, quote.close);

  const addresses = query.data?.addresses ?? [];
  const contacts = addresses.map(addressContact);
  // Until the customer chooses, the first listed address counts as selected. Without any, it is
  // the other address, and its fields show at once.
  const selectedId = chosenId ?? contacts[0]?.id ?? OTHER;

  function goOn(values: Values) {
    if (!query.data) return;
    const { quotation, user, questionary } = query.data;
    // `contacts` is mapped from `addresses` in the same order, so the same place means the same
    // address. For `OTHER` none matches, and the typed values are used.
    const address = addresses.find((_, place) => contacts[place].id === selectedId) ?? typedAddress(values);
    void quote.next({ quotation, user, insuredAddress: address.id, questionary: applyRiskAddress(questionary, address) });
  }

  // The button to continue appears only when the data is there.
  return (
    <QuoteScreen quote={quote} leavesAtOnce title={title} next={query.data && {}} onSubmit={goOn}>
      <Loaded query={query}>
        {() => (
          <>
            <RadioButtonGroup
              accessibilityLabel="Endereço do imóvel"
              options={[
                ...contacts.map(({ id, label, description }) => ({ id, label, description })),
                { id: OTHER, label: 'Outro endereço' },
              ]}
              selectedId={selectedId}
              onSelect={setChosenId}
            />
            {selectedId === OTHER && <AddressFields />}
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
