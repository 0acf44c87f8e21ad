/*
 * Lists the beneficiaries from the quote's draft. A row opens the beneficiary screen with that
 * person's key, and the switch, shown from two people on, passes the same list with the new
 * setting to `keepBeneficiaries`.
 */
import { formatCpf } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { writeShare } from '../../kit/texts';
import type { Quote } from '../quote';
import { keepBeneficiaries } from './keepBeneficiaries';

/** The beneficiaries, each of whom can be changed, and a switch for equal shares. */
export function BeneficiaryRows({ quote }: { quote: Quote }) {
  // A draft without these values gives no rows, and equal shares count as on.
  const { beneficiaries = [], hasEqualShares = true } = quote.draft;
  // The CPF is optional, so its line is dropped from the description when there is none.
  return (
    <CardRows empty="left out">
      {beneficiaries.map(({ key, label, cpf, kinship, value }) => (
        <NavigationLine
          key={key}
          chevron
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
