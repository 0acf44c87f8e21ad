/*
 * Loads the terms together with the account holder, shows both, and has the customer sign them
 * with a password. What was loaded is handed on to the signing, so the payer sent is the one on
 * display. If signing yields a result, the navigation is reset to the result screen; otherwise the
 * customer stays here.
 */
import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';
import { optional, useAskedOnce } from '@/core/query';
import { capitalizeWithExceptions } from '@/core/text';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { findOwnHolder, isFurtherHolder } from '@/journeys/bank-account/own-account';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { getAccession, inputConverter, type Payer, type SignedTerms, type Term } from './operations';

interface Props {
  navigation: Navigation;
  /** False if the customer wants to leave. */
  joins: boolean;
  title: string;
  /**
   * Extra rows for the details, built from the loaded term; an empty array adds none.
   */
  labelsOf(term: Term): { primaryText: string; secondaryText: string }[];
  getTerm(): Promise<Term>;
  accept(payer: Payer, password: string): Promise<SignedTerms>;
}

/** Joining and leaving both consist of reading the terms and signing them. */
export function TermScreen({ navigation, joins, title, labelsOf, getTerm, accept }: Props) {
  const action = joins ? 'Aderir ao DDA' : 'Sair do DDA';

  async function load() {
    // Both requests run side by side. For a further holder no own holder is looked up, so name and
    // payer stay empty.
    const [term, holder] = await Promise.all([getTerm(), isFurtherHolder() ? undefined : optional(findOwnHolder())]);
    // Without a holder, the converter falls back to its default and gives an empty payer. `pj` is
    // needed to pad the number: 14 digits for a company, 11 for a person.
    return { term, name: holder?.nomeTitular, payer: inputConverter(holder && { pj: KovUser.isPJ(), ...holder }) };
  }
  const query = useAskedOnce(load);
  const { data } = query;

  async function signTerm({ term, name, payer }: Awaited<ReturnType<typeof load>>) {
    const done = await sign<SignedTerms>({
      title: action,
      repeatable: true,
      send: (password) => accept(payer, password),
      async lookUp() {
        // Finds out from the contract whether the order went through, without sending it again.
        const { numeroContrato } = await getAccession();
        // Joining is done once there is a contract, leaving once there is none: with joins = false
        // and no number, false === false gives true.
        const isDone = joins === Boolean(numeroContrato);
        // After leaving, the bank no longer reports a number, so the one from the term read
        // beforehand is used. The signed terms cannot be recovered this way and stay unset.
        return isDone ? { nomeSacado: name, numeroContrato: numeroContrato ?? term.numeroContrato } : undefined;
      },
    });
    if (!done) return;
    KovNavigation.moduleResetTo(routeTo('MembershipResult', { joins, signed: done.answer }), navigation);
  }

  return (
    <ScreenContainer
      header={action}
      footer={data && <Button label={action} kind={joins ? 'primary' : 'critical'} onPress={() => void signTerm(data)} />}
    >
      <Title>{title}</Title>
      <Loaded query={query}>
        {({ term, name, payer }) => (
          <>
            <Details
              details={[
                ...fact('Pagador', name && capitalizeWithExceptions(name)),
                ...fact(payer.cnpjCdt ? 'CNPJ' : 'CPF', payer.cpfCnjpjFormatado),
                ...labelsOf(term).map(({ primaryText, secondaryText }) => ({ label: primaryText, value: secondaryText })),
              ]}
            />
            <SectionHeading>Termo</SectionHeading>
            <Paragraph>{term.textoTermo}</Paragraph>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
