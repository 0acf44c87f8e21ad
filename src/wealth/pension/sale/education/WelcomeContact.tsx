/*
 * Collects the customer's contacts and, if the server supplies a text for it, their consent to
 * messages by WhatsApp.
 */
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { ContactsStep, useQuote } from '@/insurance';
import { tell } from '@/journeys/asking/ask';
import type { FlowProps } from '@/journeys/flow/flow';
import { findTextByFieldName } from '../../shared/texts';
import type { SaleDraft } from '../draft';

const tellIncomplete = () => tell({ title: 'Falta um contato', text: 'Informe telefone, e-mail e endereço para continuar.' });

export default function WelcomeContact(props: FlowProps) {
  const { draft, change } = useQuote<SaleDraft>(props);
  // The draft stores the wording that was agreed to instead of a yes or no, and clearing the box
  // removes it. Without the text, there is no box.
  const consent = findTextByFieldName(draft.texts, 'autorizo_optin_whatsapp_1');
  return (
    <ContactsStep {...props} title="Como a Rodudoz fala com você?" onIncomplete={tellIncomplete}>
      {consent ? (
        <CheckboxGroup
          options={[{ id: 'consent', label: consent }]}
          checkedIds={new Set(draft.consent ? ['consent'] : [])}
          onCheck={(ids) => change({ consent: ids.size > 0 ? consent : undefined })}
        />
      ) : null}
    </ContactsStep>
  );
}
