/*
 * Asks the bank whether the customer's term is on record, and shows a card if it's missing or
 * couldn't be checked.
 */
import { useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { requestCheckTerms } from './operations';

/** If the bank wouldn't accept the customer's signature, explains what is missing. */
export function TermNotice() {
  const query = useAnswer(requestCheckTerms);
  const { data: isOnRecord, error, refetch } = query;
  // While loading, both are unset, so `!error` is true and nothing flashes up. False shows the
  // card, and so does an error without data. True hides it even if a later reload fails.
  if (isOnRecord ?? !error) return null;
  return (
    <Card>
      <SimpleLine
        prefixIconProps={{ name: 'ui-warning' }}
        label={error ? 'Termo de autorização não consultado' : 'Falta seu termo de autorização'}
        description={error?.message ?? 'Fale com sua agência para confirmar pendências por aqui.'}
      />
      {error && <LinkNavigation label="Consultar de novo" size="small" onPress={() => void refetch()} />}
    </Card>
  );
}
