/*
 * Lists the payment slips that fall due from today on. `debitsUntil` turns the selected day into
 * both the period and the heading, so the two agree. The period's dates are the input of the
 * query, and `LoadedRows` draws its answer as one row for each slip, or a single line if there are
 * none.
 */
import { DateUtil } from '@/core/date';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import type { Day } from '@/design-system/calendar';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { MoneyRow } from '../entries/MoneyRow';
import { datesOf } from '../period/period';
import { debitsUntil } from './days';
import { fetchDDAPeriodQuery } from './operations';

/** Payment slips due between today and the selected day. */
export function AuthorizedDebitsBlock({ selected }: { selected: Day }) {
  // With today on 20 May and 2 May selected, the period starts and ends on 20 May, so its end is
  // never before its start.
  const { period, title } = debitsUntil(selected);
  const query = useAnswer(fetchDDAPeriodQuery, datesOf(period));
  return (
    <>
      <SectionHeading>{title}</SectionHeading>
      <LoadedRows
        query={query}
        isPart
        empty={
          <CardRows>
            <SimpleLine label="Nenhum boleto a vencer." />
          </CardRows>
        }
      >
        {({ numeroIdentificacaoTitulo, nomeBeneficiario, dataVencimento, valorTitulo }) => (
          <MoneyRow
            key={numeroIdentificacaoTitulo}
            iconName="barcode"
            title={nomeBeneficiario}
            notes={[`Vence em ${DateUtil.format(dataVencimento, 'DD/MM')}`]}
            amount={inReais(valorTitulo)}
          />
        )}
      </LoadedRows>
    </>
  );
}
