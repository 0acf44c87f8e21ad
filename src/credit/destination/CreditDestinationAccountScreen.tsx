/*
 * Asks for the account that receives the money and adds it to the draft before going on to the
 * next step. The family of the draft's credit line decides between two variants: the seller's
 * account for accessibility loans, and the customer's own account for the others. `additionOf`
 * turns the form's values into what the proposal and its summary need.
 */
import { Button } from '@/design-system/components/press/Button';
import { AccountFields, type AccountValues } from '@/journeys/bank-account';
import type { FlowProps } from '@/journeys/flow/flow';
import { adding, lineOf } from '../contracting/draft';
import { useJourney } from '../contracting/useJourney';
import { resetToMyLoans } from '../contracts/queries';
import { type Family, traitsOf } from '../lines/registry';
import { CreditPage } from '../shared/CreditPage';
import { reportClose } from '../shared/events';
import { additionOf, findOtherBanks, mostUsedBanks, tipoContaOptions } from './account';

/**
 * Families without an entry are headed "Empréstimos".
 */
const HEADINGS: Partial<Record<Family, string>> = {
  fgts: 'Saque aniversário FGTS',
  renewal: 'Renovação',
  accessibility: 'Conta do vendedor',
};

const OWN = { title: 'Onde você quer receber?', text: 'A conta precisa estar no seu nome, em qualquer banco.' };
const SELLERS = { title: 'Qual é a conta do vendedor?', text: 'Ela precisa estar no mesmo CPF ou CNPJ que você informou.' };

/** The account that receives the money: that of a customer who has no account here, or that of the seller. */
export default function CreditDestinationAccountScreen(props: FlowProps) {
  const { draft, next, page } = useJourney(props);
  const line = lineOf(draft);
  const { family } = traitsOf(line);
  // Spread after `page`, so these handlers replace those of the same name. The seller's variant
  // doesn't set them and keeps what `page` provides.
  const own = {
    ...OWN,
    progress: 80,
    onClose: () => reportClose(' da tela listar bancos.'),
    leave: () => resetToMyLoans(props.navigation),
  };
  // The other banks are requested with the line's code, because the banks that can receive the
  // money depend on the line.
  return (
    <CreditPage
      onSubmit={(values) => void next(adding(draft, 'destination', additionOf(values as unknown as AccountValues)))}
      {...page}
      {...(family === 'accessibility' ? { ...SELLERS, progress: 30 } : own)}
      heading={HEADINGS[family] ?? 'Empréstimos'}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <AccountFields
        initial={{ tipoConta: tipoContaOptions[0].id }}
        banks={mostUsedBanks}
        otherBanks={() => findOtherBanks(line.codigoLinhaCredito)}
        missingBank="É necessário escolher um banco antes de continuar."
        kinds={tipoContaOptions}
        isHolderKnown
      />
    </CreditPage>
  );
}
