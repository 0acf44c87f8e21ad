/*
 * Lets the customer pick a type of key and builds the matching KeyItem, which goes to register
 * together with the keys already known. The draft supplies the flux, which sets the title and the
 * types on offer. The key list supplies both the customer's document, shown instead of a field if
 * known, and the earlier keys that register needs.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField } from '@/design-system/components/field/TextField';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { defineTypeKey } from '../../shared/key';
import { APPLICATION_FLUX_TYPE } from '../constants';
import { formatMaskKey, KEY_KINDS, textOf } from '../kinds';
import { KeyScreen } from '../pages/KeyScreen';
import { requestKeyList } from '../queries';
import { headingOf, keyFlow } from './flow';
import { createPhoneKeyItem, emailItem, formatClientKey, parsePhoneToE164Format, randomItem } from './items';
import { TermNotice } from './TermNotice';
import { useRegistration } from './useRegistration';

/**
 * These names also serve as the ids of the select buttons, so onSelect can cast an id back to a
 * Kind.
 */
type Kind = keyof typeof KEY_KINDS;

const INVALID_PHONE = 'O telefone que você informou está incorreto. Verifique e tente novamente.';
/** Longer ones aren't allowed in the directory. */
const EMAIL_LENGTH = 77;

/**
 * As a Record over Kind, it won't compile if a new kind is added to KEY_KINDS without a text here.
 */
const disclaimerTexts: Record<Kind, string> = {
  TELEFONE: 'Vamos enviar um código por SMS para este número.',
  EMAIL: 'Vamos enviar um código para este e-mail.',
  CPF: 'Só o seu próprio CPF pode ser a sua chave.',
  CNPJ: 'Só o CNPJ da empresa pode ser a chave dela.',
  EVP: 'O Banco Central cria um código de letras e números só para esta conta.',
};

/** Lets the customer choose a type of key and, if necessary, type it. */
export default function DictKeySelection(props: FlowProps) {
  const { draft } = useFlow(keyFlow, props);
  const query = useAnswer(requestKeyList);
  const register = useRegistration(draft, props.navigation);
  // TELEFONE is offered to both persons and companies and in either flux, so the initial choice is
  // in the list.
  const [kind, setKind] = useState<Kind>('TELEFONE');
  const [isForeign, setForeign] = useState(false);

  // Random keys can't be transferred between institutions.
  const isPortability = draft.flux === APPLICATION_FLUX_TYPE.PORTABILITY;
  // Built even while the document is unknown, because its tipoChave tells below whether the chosen
  // kind is the document one, CNPJ for a company and CPF for a person.
  const document = formatClientKey(query.data?.document);
  const kinds: Kind[] = ['TELEFONE', 'EMAIL', KovUser.isPJ() ? 'CNPJ' : 'CPF', ...(isPortability ? [] : ['EVP' as const])];
  // A typed "61 99999-0000" becomes "+5561999990000". With isForeign, "+351 912 345 678" becomes
  // "+351912345678", its own country code being kept. The result is undefined for an invalid
  // number, which both the validation of the field and submit rely on.
  const phoneOf = (typed: string) => createPhoneKeyItem(parsePhoneToE164Format(typed, isForeign));

  // For CPF and CNPJ, the document from the key list wins over the typed one; find takes the first
  // item that has a text. Undefined means that there is nothing to register.
  function itemOf(typed: string) {
    if (kind === 'TELEFONE') return phoneOf(typed);
    if (kind === 'EMAIL') return emailItem(typed);
    if (kind === 'EVP') return randomItem;
    return [document, formatClientKey(typed)].find(textOf);
  }

  // The form has no field for a random key or a document that is already known, so key may be
  // missing and falls back to an empty text.
  async function submit({ key = '' }: { key?: string }) {
    const item = itemOf(key);
    if (!item) return;
    // An earlier registration of this key may not have been finished. If the list can't be loaded, the directory will refuse the
    // key.
    const known = query.data ?? (await query.refetch()).data;
    // If the second attempt to load the list fails too, registration goes on with an empty list,
    // as if there were no earlier keys.
    register(item, known?.keys ?? []);
  }

  // Shared by the phone, e-mail and document fields. Since they all use the name "key", submit
  // reads one value whichever field is shown.
  const field = { name: 'key', required: true, inlineValidation: false };
  // The phone field gets a different React key when the switch is flipped, so it is mounted anew
  // with the other label, keyboard and limits. The document field waits until the query has
  // stopped loading, so that it doesn't appear briefly for customers whose document is about to
  // arrive.
  return (
    <KeyScreen
      navigation={props.navigation}
      heading={headingOf(draft)}
      buttons={[{ label: 'Continuar', onPressFormBehavior: 'submit' }]}
    >
      <Title size="large">{isPortability ? 'Qual chave você quer trazer?' : 'Qual será a nova chave?'}</Title>
      <ScreenForm onSubmit={(values) => void submit(values)}>
        <SelectButtons
          label="Tipo de chave"
          stacked
          options={kinds.map((id) => ({ id, label: id === 'EVP' ? 'Aleatória' : KEY_KINDS[id].label }))}
          checkedIds={new Set([kind])}
          onSelect={([id]) => id && setKind(id as Kind)}
        />
        {kind === 'TELEFONE' && (
          <>
            <TextField
              {...field}
              key={String(isForeign)}
              {...(isForeign
                ? {
                    label: 'Celular de outro país',
                    hint: 'Comece com + e o código do país',
                    keyboard: 'foreignPhone',
                    maxLength: 20,
                  }
                : { label: 'Celular com DDD', type: 'mobile' })}
              customValidation={(typed) => (phoneOf(typed) ? undefined : INVALID_PHONE)}
            />
            <Switch label="É de outro país" value={isForeign} onValueChange={setForeign} />
          </>
        )}
        {kind === 'EMAIL' && (
          <TextField
            {...field}
            label="E-mail"
            type="email"
            maxLength={EMAIL_LENGTH}
            customValidation={(typed) => (defineTypeKey(typed, ['EMAIL']) ? undefined : 'Confira o e-mail')}
          />
        )}
        {kind === document.tipoChave.value &&
          (textOf(document) ? (
            <Details details={[{ label: kind, value: formatMaskKey(document) }]} />
          ) : (
            // For customers without keys, the bank may not say it.
            !query.isLoading && <TextField {...field} label={kind} type={kind === 'CNPJ' ? 'cnpj' : 'cpf'} />
          ))}
      </ScreenForm>
      <Paragraph>{disclaimerTexts[kind]}</Paragraph>
      <TermNotice />
    </KeyScreen>
  );
}
