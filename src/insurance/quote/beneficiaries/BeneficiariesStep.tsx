/*
 * Lets the customer name who receives the insurance money and keeps the list in the quote's draft.
 * Rows and the add button open the beneficiary screen, which hands its changed list to
 * `keepBeneficiaries`; the switch for equal shares calls the same function. From there the draft
 * is updated, and the rows are drawn from it again.
 */
import { formatCpf } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { writeShare } from '../../kit/texts';
import { QuoteScreen } from '../QuoteScreen';
import { type Quote, useQuote } from '../quote';
import type { Beneficiary } from './beneficiaries';
import { setPercent } from './operations';

export default function BeneficiariesStep(props: FlowProps) {
  const quote = useQuote(props);
  return (
    <QuoteScreen quote={quote} title="Quem vai receber o seguro?" next={{ onPress: () => quote.next() }}>
      {!quote.draft.beneficiaries?.length && <Note>Se você não indicar ninguém, o valor vai todo para os Herdeiros Legais.</Note>}
      <BeneficiaryRows quote={quote} />
      <Button label="Adicionar beneficiário" kind="secondary" onPress={() => quote.show('BeneficiaryScreen')} />
    </QuoteScreen>
  );
}

/** The beneficiaries, each of whom can be changed, and a switch for equal shares. */
export function BeneficiaryRows({ quote }: { quote: Quote }) {
  // Shares count as equal until the customer says otherwise. `keepBeneficiaries` has the same
  // default, and the two must agree.
  const { beneficiaries = [], hasEqualShares = true } = quote.draft;
  return (
    <CardRows>
      {beneficiaries.map(({ key, label, cpf, kinship, value }) => (
        <NavigationLine
          key={key}
          label={label}
          description={[cpf && `CPF: ${formatCpf(cpf)}`, kinship].filter(Boolean).join('\n')}
          value={writeShare(value)}
          onPress={() => quote.show('BeneficiaryScreen', { beneficiary: key })}
        />
      ))}
      {beneficiaries.length > 1 && (
        <Switch
          label="Calcular o mesmo percentual para todos os beneficiários"
          value={hasEqualShares}
          onValueChange={(isOn) => keepBeneficiaries(quote, beneficiaries, isOn)}
        />
      )}
    </CardRows>
  );
}

/**
 * Updates the list immediately. Equal shares are then calculated by the insurer. If that fails, the customer has to enter the
 * shares.
 */
export async function keepBeneficiaries(
  quote: Quote,
  beneficiaries: Beneficiary[],
  hasEqualShares = quote.draft.hasEqualShares ?? true,
) {
  // Stored before the request, so the list is kept even if the calculation fails.
  quote.change({ beneficiaries, hasEqualShares });
  // Nobody or a single person leaves nothing to divide.
  if (!hasEqualShares || beneficiaries.length < 2) return;
  const shares = await run(() => setPercent({ quantidadeBeneficiario: beneficiaries.length }), {
    title: 'Erro ao calcular os percentuais',
  });
  // Without a result the list keeps the shares it had, and turning equal shares off lets the
  // customer type them, also for a newly added person.
  if (!shares) return quote.change({ hasEqualShares: false });
  // The first person gets `shares.first`, everyone else `shares.others`, so the rounding remainder
  // lands on one person: 33.34, 33.33 and 33.33 for three.
  quote.change({ beneficiaries: beneficiaries.map((each, place) => ({ ...each, value: place ? shares.others : shares.first })) });
}
