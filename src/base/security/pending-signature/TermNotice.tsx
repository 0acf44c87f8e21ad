/*
 * Asks the bank whether the customer's term is on record and shows a warning if it isn't, or the
 * error with a way to retry if the question failed.
 */
import { customerText } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { retry } from '@/journeys/task/retry';
import { requestCheckTerms } from './operations';

/** If the bank wouldn't accept the customer's signature, explains what is missing. */
export function TermNotice() {
  const query = useAnswer(requestCheckTerms);
  const { data: isOnRecord, error, refetch } = query;
  // An answer decides by itself: true hides the notice, false shows it. Without an answer the
  // error decides, so nothing appears while the query is still loading.
  if (isOnRecord ?? !error) return null;
  return (
    <CardRows>
      <SimpleLine
        prefixIconProps={{ name: 'ui-warning' }}
        label={error ? 'Termo de autorização não consultado' : 'Falta seu termo de autorização'}
        description={error ? customerText(error) : 'Fale com sua agência para confirmar pendências por aqui.'}
      />
      {error && <NavigationLine chevron={false} {...retry(error, refetch, 'Consultar de novo')} />}
    </CardRows>
  );
}
