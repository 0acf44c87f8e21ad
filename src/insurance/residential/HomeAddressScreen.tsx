import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { queryClient } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import type { Values } from '@/design-system/form';
import { AddressFields } from '@/journeys/address/AddressFields';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { residentialAuthorizationGate, useGate } from '../kit/gates';
import { addressContact, readAddress, typedAddress } from '../quotation/contacts';
import { type QuotationDraft, readQuotation } from '../quotation/draft';
import { applyRiskAddress, readQuestion } from '../quotation/object/questionary';
import { loadChassisQuestionnaire } from '../quotation/object/saveInsuredObject';
import { QuoteScreen } from '../quote/QuoteScreen';
import { stepQuery, useQuote } from '../quote/quote';
import { homeQuotation } from './operations';
import { homeSale } from './product';

const start = { sale: homeSale, draftOf: (): QuotationDraft => ({}) };
const OTHER = 'other';

/** Opens a quotation, with its questions and the addresses that the customer has. */
async function startQuotation() {
  const started = readQuotation(await homeQuotation.includeQuotation());
  const [questions, addresses] = await Promise.all([
    loadChassisQuestionnaire(homeQuotation, started),
    homeQuotation.consultListUserAddress(),
  ]);
  return { ...started, questionary: questions.map(readQuestion), addresses: addresses.map(readAddress) };
}

/** Where the home is that the customer wants to insure. */
export default function HomeAddressScreen(props: FlowProps) {
  const isOpen = useGate(residentialAuthorizationGate);
  const quote = useQuote<QuotationDraft>(props, start);
  const query = useQuery({ ...stepQuery(quote, 'start', startQuotation), enabled: isOpen }, queryClient);
  const [chosenId, setChosenId] = useState<string>();
  useBack(props.navigation, quote.close);

  const addresses = query.data?.addresses ?? [];
  const contacts = addresses.map(addressContact);
  const selectedId = chosenId ?? contacts[0]?.id ?? OTHER;

  function goOn(values: Values) {
    if (!query.data) return;
    const { quotation, user, questionary } = query.data;
    const address = addresses.find((_, place) => contacts[place].id === selectedId) ?? typedAddress(values);
    void quote.next({ quotation, user, questionary: applyRiskAddress(questionary, address) });
  }

  return (
    <QuoteScreen quote={quote} leavesAtOnce title="Onde fica o imóvel?" next={query.data && {}} onSubmit={goOn}>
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
