/*
 * Shows the branches that a text search found and lets the customer pick one or search again
 * without leaving the screen. The first results come in with the route and seed local state, which
 * later searches replace. The choice isn't kept here but in the flow's draft, where goOn reads it
 * once the form is submitted.
 */
import { useEffect, useState } from 'react';
import { Button } from '@/design-system/components/press/Button';
import { ChoiceRows } from '@/journeys/asking/ChoiceRows';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Message } from '@/journeys/pages/Message';
import { AttendancePage } from '../AttendancePage';
import { attendanceFlow } from '../flow';
import type { Agency } from '../operations';
import { AgencyRows } from './AgencyRows';
import { AgencySearch, searchAgencies } from './AgencySearch';
import { goOn } from './goOn';

interface Props extends FlowProps {
  /**
   * myAgencyPrefix is the customer's own branch, passed on so that goOn can compare it with the
   * choice. If it's undefined, goOn never offers the account manager.
   */
  route: FlowProps['route'] & { params: { notFoundText: string; searchedAgencies: Agency[]; myAgencyPrefix?: number } };
}

export default function AgencySearchResult(props: Props) {
  const { draft, change, next } = useFlow(attendanceFlow, props);
  const { notFoundText, searchedAgencies, myAgencyPrefix } = props.route.params;
  // Text and branches are kept together, so the search field and the "not found" message name the
  // search that gave this list.
  const [found, setFound] = useState({ text: notFoundText, agencies: searchedAgencies });
  // A branch chosen before the search isn't in this list, so reset the choice.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the results open
  useEffect(() => change({ agency: undefined }), []);

  async function search(text: string) {
    // Cleared before the request, so a failed search leaves the old list on screen with nothing
    // chosen.
    change({ agency: undefined });
    const agencies = await searchAgencies(text, draft.attendanceType);
    // An empty array is truthy, so it replaces the list and brings up the message. Only undefined,
    // after an error, keeps the earlier results.
    if (agencies) setFound({ text, agencies });
  }

  // Without a branch, this says so in an alert.
  const proceed = () => void goOn(draft, myAgencyPrefix, next);
  return (
    <AttendancePage
      heading="Agências encontradas"
      footer={found.agencies.length > 0 && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <AgencySearch searched={found.text} onSearch={search} />
      {found.agencies.length > 0 ? (
        <ScreenForm onSubmit={proceed} onError={proceed}>
          <ChoiceRows label="Agências" isChosen={draft.agency !== undefined} missing="Selecione uma agência.">
            <AgencyRows agencies={found.agencies} chosen={draft.agency} onChoose={(agency) => change({ agency })} />
          </ChoiceRows>
        </ScreenForm>
      ) : (
        <Message
          iconName="ui-search"
          title="Nenhuma agência encontrada"
          text={`Você buscou por "${found.text}". Tente o nome do bairro ou da cidade.`}
        />
      )}
    </AttendancePage>
  );
}
