/*
 * Collects a request about one use of personal data: what is asked, which treatment it concerns
 * and why. The treatments come from the bank by filter, followed by fixed entries that are always
 * offered. Submitting asks for a signature and sends the request; once a protocol is there, a
 * confirmation replaces the form.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { TextAreaField } from '@/design-system/components/field/TextAreaField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { findTreatments, oppose } from './operations';
import { RequestTaken } from './RequestTaken';
import { signRequest } from './signRequest';
import { FILTERS_OPOSITION_REVIEW, OTHER_OPOSITION_REVIEW, TEXTS_OPOSITION_REVIEW } from './texts';

/** Lets the customer object to a use of personal data, or have an automatic decision reviewed. */
export default function OppositionReviewScreen({ navigation }: ScreenProps) {
  const [codigoFiltro, setFilter] = useState(FILTERS_OPOSITION_REVIEW[0].value);
  // Choices are kept as text because the buttons work with text ids; send turns the request back
  // into a number.
  const [request, setRequest] = useState<string>();
  const [treatment, setTreatment] = useState<string>();
  const [reason, setReason] = useState('');
  const [protocol, setProtocol] = useState<string>();
  // The filter is part of the question, so choosing another one asks for another list.
  const { data: listed, error, refetch } = useAnswer(findTreatments, { codigoFiltro });
  // Without the bank's list, customers can still object to what they describe themselves.
  const treatments = [...(listed ?? []), ...OTHER_OPOSITION_REVIEW];

  async function send() {
    // Looked up in the combined list, so the title can also name one of the fixed entries.
    const about = treatments.find(({ numeroProtocolo }) => numeroProtocolo === treatment)?.descricaoTratamento;
    // Number and String are only sound after both required choices are made: an unset treatment
    // would become the text "undefined". That is why send runs from the form's submit.
    const asked = { codigoPedido: Number(request), numeroProtocoloTratamento: String(treatment), textoMotivo: reason };
    const title = `Enviar pedido: ${about}`;
    // If signRequest gives undefined, the form stays open with its entries.
    setProtocol(await signRequest({ title, send: (password) => oppose(asked, password) }, navigation));
  }

  // Compares with undefined, so even an empty protocol counts as sent.
  if (protocol !== undefined) return <RequestTaken navigation={navigation} protocol={protocol} />;
  return (
    <ScreenContainer
      header="Oposição e revisão"
      footer={<Button label="Enviar pedido" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={() => void send()}>
        <RadioButtonGroup
          name="request"
          label="O que você quer pedir?"
          required
          options={TEXTS_OPOSITION_REVIEW.map(({ id, title }) => ({ id: String(id), label: title }))}
          selectedId={request}
          onSelect={setRequest}
        />
        <SelectButtons
          label="Ver tratamentos por"
          stacked
          options={FILTERS_OPOSITION_REVIEW.map(({ value, label }) => ({ id: String(value), label }))}
          checkedIds={new Set([String(codigoFiltro)])}
          onSelect={([id]) => {
            // Unchecking the current filter gives no id, and then the filter stays as it is.
            setFilter(Number(id ?? codigoFiltro));
            // The chosen treatment may be absent from the next list, so it has to be chosen again.
            // For the part below, an error is passed on as an empty list: the fixed entries stay
            // usable, with a note that the bank's list is missing.
            setTreatment(undefined);
          }}
        />
        <Loaded query={{ data: error ? [] : listed, error: null, refetch }} isPart>
          {() => (
            <>
              <RadioButtonGroup
                name="treatment"
                label="Sobre qual tratamento?"
                required
                options={treatments.map(({ numeroProtocolo, descricaoTratamento }) => ({
                  id: numeroProtocolo,
                  label: descricaoTratamento,
                }))}
                selectedId={treatment}
                onSelect={setTreatment}
              />
              {error && <NotLoaded what="a lista de tratamentos" />}
            </>
          )}
        </Loaded>
        <TextAreaField name="reason" label="Conte o motivo" required maxLength={500} value={reason} onChangeText={setReason} />
      </ScreenForm>
    </ScreenContainer>
  );
}
