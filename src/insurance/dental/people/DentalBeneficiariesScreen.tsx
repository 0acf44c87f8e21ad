/*
 * Lists the people on the plan and opens the form for adding or changing one. The rows come from
 * the loaded query, but adding someone and continuing both ask for the people again through run,
 * because their result depends on the latest list. Continuing stores that list in the draft, where
 * the payment and summary steps use it to work out the price.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { sendAdjustEvent } from '../../kit/tags';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { DENTAL, DENTAL_TAGS } from '../constants';
import type { DentalDraft } from '../draft';
import { isPayable } from '../payment/payment';
import { writePrice } from '../plans/chosen';
import { tellAllFields } from '../tellAllFields';
import { nextDependentCode, personRow } from './people';
import { findPeople, usePeople } from './usePeople';

/** The persons who will use the plan. */
export default function DentalBeneficiariesScreen(props: FlowProps) {
  const quote = useQuote<DentalDraft>(props);
  const query = usePeople(quote);
  const { data } = query;
  const { plans = [] } = quote.draft;

  // The code alone decides what the form does: one in use opens that person, and a free one starts
  // a new person.
  function openForm(codigoTipoBeneficiario: number) {
    sendAdjustEvent(DENTAL_TAGS.KovSeg_Dental_BTM_AdicionarDependente_V2);
    quote.show('BeneficiaryFormScreen', { codigoTipoBeneficiario });
  }

  // Gives nothing if loading fails, so both callers stop without opening a form or moving on.
  const loadCurrent = () => run(() => findPeople(quote));

  async function addDependent() {
    const people = await loadCurrent();
    // If the highest code in use is DEPENDENT + 2, the new one is DEPENDENT + 3, even when
    // DEPENDENT + 1 has become free. With no dependants it is DEPENDENT + 1.
    if (people) openForm(nextDependentCode(people.dependents));
  }

  async function goOn() {
    const people = await loadCurrent();
    if (!people) return;
    // A holder can be in the proposal with incomplete data. Without a CPF the customer stays here
    // and is told to fill in everything.
    if (!people.holder?.numeroCpf) return tellAllFields();
    sendAdjustEvent(DENTAL_TAGS.KovSeg_Dental_BTM_Avancar2_V2);
    void quote.next({ people });
  }

  // The price per dependant is left out when the customer can't pay any plan in the draft. The
  // button to continue waits for the first load.
  return (
    <QuoteScreen
      quote={quote}
      title="Quem vai usar o plano?"
      subtitle={plans.some(isPayable) ? `Cada dependente acrescenta ${writePrice(plans)}.` : undefined}
      next={data && { onPress: () => void goOn() }}
    >
      <Loaded query={query}>
        {({ holder, dependents }) => (
          <>
            <CardRows title="Titular">
              <NavigationLine
                {...(holder ? personRow(holder) : { label: 'Informar o titular' })}
                onPress={() => openForm(DENTAL.BENEFICIARY_CODE.HOLDER)}
              />
            </CardRows>
            <CardRows title="Dependentes">
              {dependents.map((each) => (
                <NavigationLine
                  key={each.codigoTipoBeneficiario}
                  {...personRow(each)}
                  onPress={() => openForm(each.codigoTipoBeneficiario)}
                />
              ))}
            </CardRows>
            <Button label="Adicionar dependente" kind="secondary" onPress={addDependent} />
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
