/*
 * Shows the customer's phones or e-mails and lets them make one the main contact or delete it.
 * Texts and formats come from kinds, so one component serves both types. Pressing a contact offers
 * the two actions, and the chosen one carries its title, its operation and a test that tells from
 * the current list whether it has taken effect. The signature step uses that test when an answer
 * gets lost.
 */
import { NotificationsCentralService } from '@/base/messages';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { choose } from '@/journeys/asking/choose';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { sign } from '@/journeys/order/sign';
import { hasAnswered } from '@/journeys/task/refused';
import { run } from '@/journeys/task/run';
import { getLabelPhoneType, kinds } from './kinds';
import { type Contact, type ContactKind, deleteContact, findContacts, makeMainContact } from './operations';

interface Props {
  navigation: Navigation;
  tipo: ContactKind;
}

/** Says what goes on when this phone has been deleted: the paid notices by SMS have a list of their own. */
async function afterDeleting(phone: string): Promise<string> {
  // Ends both messages below, so each of them has to lead up to it with a comma.
  const advice = 'e você continua pagando por eles. Para parar, cancele o plano em “Avisos por SMS”.';
  try {
    const { listaTelefone = [] } = await NotificationsCentralService.executeGetPhoneNumbers({});
    // The notices keep area code and number apart. Joined, "11" and "999990000" must equal the
    // contact's text, which therefore has to be the stored form and not the formatted one.
    const getsNotices = listaTelefone.some(({ DDD, number }) => `${DDD}${number}` === phone);
    return getsNotices ? `Este número continua recebendo avisos por SMS, ${advice}` : '';
  } catch {
    // Not knowing it is no reason to keep the phone.
    return `Se este número recebe avisos por SMS, eles continuam, ${advice}`;
  }
}

/** The customer's phones or e-mails. */
export function ContactsScreen({ navigation, tipo }: Props) {
  const { title, iconName, add, write } = kinds[tipo];
  const query = useAnswer(findContacts, { tipo });

  async function change({ numeroSequencial, textoContato }: Contact) {
    // The formatted contact is for display only. Requests go by its number, and the SMS check uses
    // the raw text.
    const contact = write(textoContato);
    const options = [
      {
        label: 'Tornar principal',
        iconName: 'star',
        value: {
          title: `Tornar ${contact} principal`,
          operation: makeMainContact,
          // Being on the list isn't enough here: the contact must also carry the main flag. For a
          // deletion it's the reverse, and its absence is the proof.
          isDone: (now?: Contact) => isYes(now?.indicadorPrincipal),
        },
      },
      {
        label: 'Excluir',
        iconName: 'ui-delete',
        value: { title: `Excluir ${contact}`, operation: deleteContact, isDone: (now?: Contact) => !now },
      },
    ];
    const chosen = await choose({ title: contact, options });
    if (!chosen) return;
    const isPhoneDeleted = tipo === 'telefone' && chosen.operation === deleteContact;
    // Asked before the signature, so that the customer knows about the paid notices when deciding.
    // Other changes need no such request.
    const text = isPhoneDeleted ? await run(() => afterDeleting(textoContato)) : '';
    // An empty text is a valid result and goes on to the signature. Only undefined, when run has
    // brought no text, stops here.
    if (text === undefined) return;
    const request = { tipo, numeroSequencial };
    const done = await sign({
      title: chosen.title,
      text,
      repeatable: true,
      send: (password) => chosen.operation(request, password),
      // Reads the list afresh, because the one on screen is from before the change. Returning the
      // request marks the change as done, and undefined leaves that open.
      async lookUp() {
        const now = (await findContacts({ tipo })).find((each) => each.numeroSequencial === numeroSequencial);
        return chosen.isDone(now) ? request : undefined;
      },
    });
    if (done) showToast({ message: chosen.operation === deleteContact ? 'Contato excluído' : 'Contato principal alterado' });
  }

  return (
    <ScreenContainer
      header={title}
      footer={
        hasAnswered(query) && <Button label={add} onPress={() => navigation.navigate('RegistrationNewContact', { tipo })} />
      }
    >
      <LoadedRows
        query={query}
        empty={{ iconName, title: 'Nenhum contato por aqui', text: 'Adicione um para o banco falar com você.' }}
      >
        {(contact) => {
          // The main contact can't be pressed, so it can't be deleted here. Another one has to
          // become the main contact first.
          const isMain = isYes(contact.indicadorPrincipal);
          // False for e-mails and for persons, and dropped from the description along with its
          // separator.
          const type = tipo === 'telefone' && KovUser.isPJ() && getLabelPhoneType(contact.codigoTipoTelefone);
          return (
            <NavigationLine
              key={contact.numeroSequencial}
              label={write(contact.textoContato)}
              description={[type, isMain && 'Principal'].filter(Boolean).join(' · ') || undefined}
              prefixIconProps={{ name: iconName }}
              onPress={isMain ? undefined : () => void change(contact)}
            />
          );
        }}
      </LoadedRows>
    </ScreenContainer>
  );
}
