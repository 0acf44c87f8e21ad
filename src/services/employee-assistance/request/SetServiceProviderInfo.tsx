/*
 * Asks for the registration number and state of the doctor or dentist, and checks them with the
 * bank before the flow goes on. The rules for the kind of advance name the council, which decides
 * the wording and is part of the check. Both fields write to the draft while they are filled in,
 * and the check reads them from there.
 */
import { KovError } from '@/core/errors';
import { TextField } from '@/design-system/components/field/TextField';
import { listStates } from '@/journeys/address/operations';
import { ListField } from '@/journeys/asking/ListField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { assistanceFlow, ruledBy } from '../flow';
import { ASEMedicalRegistrationType } from '../kinds';
import { ResponseCrmValidateCodigoRetorno as Found, validateProfessional } from '../operations';
import { RequestStep } from './RequestStep';

/**
 * The state's abbreviation is both the id and the label, so the value kept in the draft is the one
 * the check sends.
 */
const loadStates = async () => (await listStates()).map(({ siglaUf }) => ({ id: siglaUf, label: siglaUf }));

/** The professional who issued the cost estimate or prescription. */
export default function SetServiceProviderInfo(props: FlowProps) {
  const { draft, change, next } = useFlow(assistanceFlow, props);
  const { council } = ruledBy(draft);
  const isDentist = council === ASEMedicalRegistrationType.RegionalCouncilDental;
  const name = isDentist ? 'CRO' : 'CRM';

  const { number, state } = draft.professional;

  async function goOn() {
    // The callback gives true only when it reaches its end, so a thrown error never counts as
    // found.
    const isFound = await run(async () => {
      const { codigoRetorno } = await validateProfessional({ numeroRegistro: number, siglaUf: state, codigoConselho: council });
      // Only the failure code stops the employee; other codes let the request continue. Throwing
      // hands the message to the task runner and skips the return below.
      if (codigoRetorno === Found.Failure) throw new KovError(`Não foi possível localizar o ${name}.`);
      return true;
    });
    if (isFound) await next();
  }
  // Number and state share one object in the draft, so each field passes the other's current value
  // along. Otherwise typing a number would drop the chosen state.
  return (
    <RequestStep
      navigation={props.navigation}
      draft={draft}
      title={isDentist ? 'Quem é o dentista?' : 'Quem é o médico?'}
      text={`O número do ${name} está no carimbo do documento.`}
      onNext={() => void goOn()}
    >
      <TextField
        name="number"
        label={`Número do ${name}`}
        required
        type="digits"
        maxLength={10}
        value={number}
        onChangeText={(text) => change({ professional: { number: text, state } })}
      />
      <ListField
        name="state"
        label={`Estado do ${name}`}
        required
        value={state}
        load={loadStates}
        onSelect={(uf) => change({ professional: { number, state: uf } })}
      />
    </RequestStep>
  );
}
