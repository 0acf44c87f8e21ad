/*
 * Lets the customer choose a branch from their own one, those suggested and those close by, or
 * search for another by text. findAround delivers the three groups together, and a choice in any
 * of them goes into the flow's draft. A text search opens AgencySearchResult instead of changing
 * these lists. Both ways end in goOn, which needs the own branch's number to decide about the
 * account manager.
 */
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { Title } from '@/design-system/components/text/Title';
import { ChoiceRows } from '@/journeys/asking/ChoiceRows';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { proceedToActionWithLocationEnabled } from '@/journeys/location/proceedToActionWithLocationEnabled';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { AttendancePage } from '../AttendancePage';
import { SchedulingConstants } from '../constants';
import { type AttendanceDraft, attendanceFlow, draftFrom } from '../flow';
import type { Agency } from '../operations';
import { AgencyRows } from './AgencyRows';
import { AgencySearch, searchAgencies } from './AgencySearch';
import { findAround } from './findAgencies';
import { goOn } from './goOn';

export default function AgencySelectionScreen(props: FlowProps<Partial<AttendanceDraft>>) {
  const { draft, change, next, show } = useFlow(attendanceFlow, props, draftFrom);
  const { attendanceType, agency } = draft;
  // A failure of both nearby lists arrives inside the data, not as an error of this query. That's
  // why the own branch can still be shown above the error, whose retry runs this whole query
  // again.
  const around = useAnswer(findAround, attendanceType);
  // Undefined while loading, and also when the customer's own branch wasn't found.
  const mine = around.data?.mine;
  // Shared by the three lists so that they act as one group: choosing in one list changes the
  // selected id in the others too, and their old mark goes away.
  const rows = { chosen: agency, onChoose: (chosen?: Agency) => change({ agency: chosen }) };

  async function search(notFoundText: string) {
    // Sends the same attendanceType as the lists below, so the search is for the same kind of
    // visit.
    const searchedAgencies = await searchAgencies(notFoundText, attendanceType);
    // Stays here only after an error. An empty result goes on, because the next screen has a
    // message for it.
    if (!searchedAgencies) return;
    // notFoundText is the text searched for, whether or not it found anything. The next screen
    // puts it in its search field.
    show('AgencySearchResult', { notFoundText, searchedAgencies, myAgencyPrefix: mine?.codigoAgencia });
  }

  // Without a branch, this says so in an alert.
  const proceed = () => void goOn(draft, mine?.codigoAgencia, next);
  // Only the heading depends on this. The lists get the type through findAround.
  const isVisit = attendanceType === SchedulingConstants.ATENDIMENTO_AGENDADO;
  return (
    <AttendancePage
      heading={isVisit ? 'Agendar visita' : 'Retirar senha'}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Title>Em qual agência?</Title>
      <AgencySearch onSearch={search} />
      <ScreenForm onSubmit={proceed} onError={proceed}>
        <Loaded query={around}>
          {({ isLocated, suggested, closest, failure }) => (
            <ChoiceRows label="Agências" isChosen={agency !== undefined} missing="Selecione uma agência.">
              {mine && <AgencyRows {...rows} title="Sua agência" agencies={[mine]} />}
              {failure ? (
                <Loaded query={{ data: undefined, error: failure, refetch: around.refetch }}>{() => null}</Loaded>
              ) : isLocated ? (
                <>
                  <AgencyRows {...rows} title="Com menos espera" agencies={suggested} above={[mine]} />
                  <AgencyRows {...rows} title="Perto de você" agencies={closest} above={[mine, ...suggested]} />
                </>
              ) : (
                <>
                  <Note>Não sabemos onde você está. Busque a agência pelo nome, ou permita o uso da localização do celular.</Note>
                  <Button
                    label="Ver agências próximas"
                    kind="secondary"
                    onPress={() => proceedToActionWithLocationEnabled(() => void around.refetch())}
                  />
                </>
              )}
            </ChoiceRows>
          )}
        </Loaded>
      </ScreenForm>
    </AttendancePage>
  );
}
