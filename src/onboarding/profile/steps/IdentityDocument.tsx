/*
 * Asks for the details of the identity document and saves them as one step. All fields share one
 * draft, which is turned into the request body only on submission. The form, its date check and
 * the conversion come from the shared onboarding steps, so changes to those also affect this page.
 */
import { SelectField } from '@/design-system/components/choice/SelectField';
import { TextField } from '@/design-system/components/field/TextField';
import { ListField } from '@/journeys/asking/ListField';
import { withToken } from '../../guided/access';
import { useDraft } from '../../steps/form/useDraft';
import { identityDraft, issueDayError, toDocument } from '../../steps/personal/identity-document';
import { listDocumentKinds, listUfs } from '../../steps/personal/operations';
import { completeStep } from '../journey/JourneyNavigator';
import { saveIdentityDocument } from '../journey/operations';
import { StepPage, type StepProps } from '../journey/StepPage';

/**
 * A fixed list, unlike the document kinds and states, which are loaded. The chosen id goes into
 * the draft.
 */
const ISSUERS = [
  { id: 'SSP', label: 'Secretaria de Segurança Pública' },
  { id: 'PC', label: 'Polícia Civil' },
  { id: 'DETRAN', label: 'Departamento de Trânsito' },
  { id: 'PF', label: 'Polícia Federal' },
  { id: 'MTE', label: 'Ministério do Trabalho' },
  { id: 'OUTRO', label: 'Outro órgão' },
];

/**
 * Saving takes the draft as it stands at submission, not the values that the form passes to its
 * handler.
 */
export default function IdentityDocument({ navigation }: StepProps) {
  // The draft starts from an empty document, so nothing saved earlier is shown. Typed text and
  // list choices are bound to it by different helpers.
  const { draft, typed, chosen } = useDraft(identityDraft({}));
  return (
    <StepPage
      navigation={navigation}
      title="Preciso do documento de identificação."
      label="Avançar"
      onSubmit={() => completeStep(navigation, () => saveIdentityDocument(withToken(toDocument(draft))))}
    >
      <ListField {...chosen('tipoDocumento')} label="Tipo de documento" required load={listDocumentKinds} />
      <TextField
        {...typed('nrDocumento')}
        label="Número do documento"
        placeholder="Número do documento"
        required
        maxLength={20}
      />
      <TextField
        {...typed('dataDocumento')}
        label="Data de emissão"
        placeholder="DD / MM / AAAA"
        type="date"
        required
        customValidation={issueDayError}
      />
      <SelectField {...chosen('orgaoEmissor')} label="Órgão emissor" required optionsList={ISSUERS} />
      <ListField {...chosen('ufEmissor')} label="Estado emissor" required load={() => listUfs()} />
    </StepPage>
  );
}
