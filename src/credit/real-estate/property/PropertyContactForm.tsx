/*
 * Asks who can show the property and whether it has a garage, then registers both with the bank.
 * Submitting works in two steps: the first confirms the contact and replaces the fields with a
 * line of text, the second saves. The answers live in a draft that starts from the contact the
 * bank has, and it is cleared only once saving has worked. For an existing proposal the screen
 * then goes back, while a new one is created through `beginProposal` and its number is handed to
 * the screen with the phases.
 */
import { StackActions } from '@react-navigation/native';
import { routeTo, type ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { formatPhone, isYes, onlyDigits } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField } from '@/design-system/components/field/TextField';
import { ActionLine } from '@/design-system/components/line/ActionLine';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { CreditPage } from '../../shared/CreditPage';
import { createDrafts, useDraft } from '../../shared/drafts';
import { saved } from '../../shared/saved';
import { MaskedField } from '../MaskedField';
import { beginProposal } from './beginProposal';
import { getProperty, PropertyContact, registerProperty } from './operations';

interface Draft {
  name: string;
  /**
   * Held with its formatting, as the field shows it. `save` reduces it to digits.
   */
  cellphone: string;
  hasGarage: boolean;
  /** The contact has been confirmed, so only saving is left. */
  contactConfirmed: boolean;
}
const drafts = createDrafts<Draft>();

/** Without the contact that the bank already has, the customer can still enter one. */
const findProperty = async (numeroProposta: string) => ({
  known: Number(numeroProposta) ? await optional(getProperty({ numeroProposta })) : PropertyContact(),
});

export default function PropertyContactForm({
  navigation,
  route,
}: ScreenProps<{ proposalNumber?: string; simulation?: string }>) {
  const { proposalNumber = '0', simulation = '' } = route.params;
  // A missing number becomes "0", which counts as new, just as in `findProperty`.
  const isNew = !Number(proposalNumber);
  const query = useAnswer(findProperty, proposalNumber);
  // `known` is undefined while the answer is loading and also when the lookup failed, so both
  // cases fall back to empty fields.
  const { contactName = '', contactPhone = '', hasParking } = query.data?.known ?? {};
  // New proposals all have the number "0", so their drafts are told apart by simulation, as in
  // "simulation 123". The contact starts out confirmed only if the bank has both a name and a
  // phone number. With just one of them, the fields are shown for the customer to complete.
  const { draft, change, clear } = useDraft(drafts, isNew ? `simulation ${simulation}` : proposalNumber, {
    name: contactName,
    cellphone: formatPhone(contactPhone),
    hasGarage: isYes(hasParking),
    contactConfirmed: contactName !== '' && contactPhone !== '',
  });

  async function save() {
    const registration = {
      numeroProposta: proposalNumber,
      nomeContato: draft.name,
      telefoneContato: onlyDigits(draft.cellphone),
      possuiGaragem: draft.hasGarage,
      numeroSimulacao: simulation,
    };
    if (isNew) {
      const begun = await beginProposal(registration, navigation);
      // No proposal number came back, so the draft and the screen stay as they are.
      if (begun === undefined) return;
      clear();
      // The screen with the phases was opened without a proposal number, so it needs the new one. It may have either of its names.
      const isOpen = (screen: string) => navigation.getState().routes.some(({ name }) => name === screen);
      const phases = isOpen('OmniProposalPhases') ? 'OmniProposalPhases' : 'ProposalPhases';
      // The number has to travel in the params, since that screen can't learn it otherwise. Going
      // back with `popTo` also removes this form from the stack, so a proposal that is no longer
      // new can't be begun again from it.
      const { name, params } = routeTo(phases, { proposalNumber: begun, simulation });
      navigation.dispatch(StackActions.popTo(name, params));
    } else if (await saved(() => registerProperty(registration))) {
      // When saving fails, this is skipped and the customer can submit the same draft again.
      clear();
      navigation.goBack();
    }
  }

  return (
    <CreditPage
      heading="Imóvel"
      title="Quem pode mostrar o imóvel?"
      text="Ligamos para essa pessoa para marcar a avaliação."
      onSubmit={() => (draft.contactConfirmed ? void save() : change({ contactConfirmed: true }))}
      footer={
        query.data && (
          <Button label={draft.contactConfirmed ? 'Salvar dados do imóvel' : 'Confirmar contato'} onPressFormBehavior="submit" />
        )
      }
    >
      <Loaded query={query}>
        {({ known }) => (
          <>
            {!known && (
              <Note>Não foi possível consultar o contato já informado. O que você preencher agora fica no lugar dele.</Note>
            )}
            <CardRows>
              <Switch label="O imóvel tem garagem" value={draft.hasGarage} onValueChange={(hasGarage) => change({ hasGarage })} />
            </CardRows>
            {draft.contactConfirmed ? (
              <CardRows title="Contato">
                <ActionLine
                  label={draft.name}
                  description={draft.cellphone}
                  suffixIconButtonProps={{
                    iconProps: { name: 'bin' },
                    accessibilityLabel: 'Apagar contato',
                    // All three change together: emptying the contact while it stayed confirmed
                    // would show a blank line and let the next submit save it.
                    onPress: () => change({ name: '', cellphone: '', contactConfirmed: false }),
                  }}
                />
              </CardRows>
            ) : (
              <>
                <TextField
                  name="name"
                  label="Nome do contato"
                  value={draft.name}
                  maxLength={60}
                  customValidation={(name: string) => (name.trim() ? undefined : 'Nome não pode ser nulo')}
                  onChangeText={(name) => change({ name })}
                />
                <MaskedField
                  type="cel-phone"
                  name="cel-phone"
                  label="Celular do contato"
                  value={draft.cellphone}
                  wrong="O número não é válido"
                  onChangeText={(cellphone) => change({ cellphone })}
                />
              </>
            )}
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
