/*
 * Asks for the authorisation to debit instalments, with texts that the caller's `load` supplies. A
 * switch appears only if there is a question for it, and the button waits for the texts. The
 * result handed to onConfirm holds just the two choices about overdraft and overdue instalments;
 * the authorisation itself isn't part of it.
 */
import { useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage, type CreditPageProps } from '../shared/CreditPage';
import type { Debits, DebitTexts } from './debits';

interface Props extends Pick<CreditPageProps, 'progress' | 'onClose' | 'leave' | 'button'> {
  navigation: Navigation;
  /** If this fails, the customer gets a message and returns to the previous screen. */
  load(): Promise<DebitTexts>;
  /** The choices from an earlier visit to this screen. */
  chosen?: Debits;
  onConfirm(debits: Debits): void;
}

/**
 * There is no authorizesDebit here, so with these questions the consent has no switch of its own
 * and lies in the button "Autorizar e continuar".
 */
const USUAL: DebitTexts['questions'] = {
  usesOverdraft: 'Usar o cheque especial se faltar saldo',
  paysOverdue: 'Debitar parcelas vencidas quando houver saldo',
};

const warnSaver = () =>
  tell({
    title: 'As parcelas saem da sua poupança',
    text: 'No dia do vencimento, deixe na poupança o valor da parcela.',
  });

/** Before instalments may be debited, the central bank requires this authorisation. All of the bank's loans use this screen. */
export function DebitAuthorization({ navigation, load, chosen, onConfirm, ...page }: Props) {
  const query = useAskedOnce(load);
  // Both choices start switched off, so neither applies unless the customer turns it on.
  const [debits, setDebits] = useState(chosen ?? { usesOverdraft: false, paysOverdue: false });
  // Earlier choices exist only if this screen was confirmed before, so the consent then starts
  // switched on.
  const [authorizesDebit, setAuthorizesDebit] = useState(chosen !== undefined);

  // Loaded questions replace the usual ones as a whole. If they contain only usesOverdraft, the
  // switch for paysOverdue disappears.
  const { title, text, questions = USUAL, warnsSaver } = query.data ?? {};
  // Depending on warnsSaver alone keeps the message from coming back each time a switch is moved.
  useEffect(() => {
    if (warnsSaver) warnSaver();
  }, [warnsSaver]);
  // Without a question the choice keeps its starting value, and onConfirm still receives it.
  const choice = (name: keyof Debits) =>
    questions?.[name] ? (
      <Switch label={questions[name]} value={debits[name]} onValueChange={(value) => setDebits({ ...debits, [name]: value })} />
    ) : null;

  return (
    <CreditPage
      {...page}
      heading="Autorização de débito"
      title={title}
      text={text}
      footer={query.data && <Button label="Autorizar e continuar" onPressFormBehavior="submit" />}
      onSubmit={() => onConfirm(debits)}
    >
      <Loaded query={query} alert={{ leave: navigation.goBack }}>
        {() => (
          <CardRows>
            {questions?.authorizesDebit ? (
              <Switch
                label={questions.authorizesDebit}
                value={authorizesDebit}
                missing="Para contratar, autorize o débito das parcelas."
                onValueChange={setAuthorizesDebit}
              />
            ) : null}
            {choice('usesOverdraft')}
            {choice('paysOverdue')}
          </CardRows>
        )}
      </Loaded>
    </CreditPage>
  );
}
