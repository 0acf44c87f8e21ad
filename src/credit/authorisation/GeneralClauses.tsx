/*
 * Shows the general clauses of credit and records that the customer agrees to them. The clauses
 * appear as text if the back end has it, otherwise as a PDF to open. The button for accepting
 * comes only once the customer has had one of the two on the screen, and the caller continues
 * through onAccepted.
 */
import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { order } from '@/journeys/order/order';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage, type CreditPageProps } from '../shared/CreditPage';
import { joinLines } from '../shared/joinLines';
import { clausesFile, shareClauses, showClauses } from './clauses';
import { acceptGeneralClauses, getGeneralClauses } from './operations';

interface Props extends Pick<CreditPageProps, 'heading' | 'progress' | 'onClose' | 'leave' | 'button'> {
  navigation: Navigation;
  /** For back ends that record the agreement in their own way. */
  adhere?(): Promise<object>;
  /**
   * Called only after the agreement has been recorded.
   */
  onAccepted(): void;
}

/** The text is easier to read on a phone. Without it, the customer reads the PDF. */
async function loadClauses() {
  const text = joinLines((await optional(getGeneralClauses()))?.listaTextoTermo);
  // The file itself isn't used here. Waiting for it makes this query fail if the PDF can't be had
  // either, instead of showing a screen with nothing to read.
  if (!text) await clausesFile();
  return { text };
}

/** The general terms for all of the bank's loans. Each customer agrees to them once. */
export function GeneralClauses({ navigation, adhere = () => acceptGeneralClauses(), onAccepted, ...page }: Props) {
  const query = useAnswer(loadClauses);
  // Stays true after the PDF is closed, so the customer needn't open it again to accept.
  const [hasOpened, setOpened] = useState(false);
  // An empty text counts as none, and then only opening the PDF brings the button. Saving or
  // sharing the file doesn't.
  const canAccept = Boolean(query.data?.text) || hasOpened;

  async function accept() {
    // If the order isn't done, the customer stays on this screen and can press the button again.
    const done = await order({ send: adhere, repeatable: true });
    if (done) onAccepted();
  }
  return (
    <CreditPage
      {...page}
      title="Cláusulas gerais do crédito"
      footer={canAccept && <Button label="Aceitar e continuar" onPress={() => void accept()} />}
    >
      <Loaded query={query}>
        {({ text }) => (
          <>
            <Paragraph>{text || 'Leia as cláusulas para continuar.'}</Paragraph>
            <CardRows>
              {!text && (
                <NavigationLine
                  label="Ler as cláusulas"
                  prefixIconProps={{ name: 'arq-pdf' }}
                  onPress={() => void showClauses(navigation).then((isOpen) => isOpen && setOpened(true))}
                />
              )}
              <NavigationLine
                chevron={false}
                label="Salvar ou compartilhar"
                prefixIconProps={{ name: 'ui-share' }}
                onPress={() => void shareClauses()}
              />
            </CardRows>
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
