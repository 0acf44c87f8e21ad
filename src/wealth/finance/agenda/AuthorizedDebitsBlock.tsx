import { DateUtil } from '@/core/date';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import type { Day } from '@/design-system/calendar';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { MoneyRow } from '../entries/MoneyRow';
import { datesOf } from '../period/period';
import { debitsUntil } from './days';
import { fetchDDAPeriodQuery } from './operations';

/** Payment slips due between today and the selected day. */
export function AuthorizedDebitsBlock({ selected }: { selected: Day }) {
  const { period, title } = debitsUntil(selected);
  const query = useAnswer(fetchDDAPeriodQuery, datesOf(period));
  return (
    <>
      <SectionHeading>{title}</SectionHeading>
      <Loaded query={query} isPart>
        {({ listaBoleto = [] }) => (
          <CardRows empty="never">
            {listaBoleto.length === 0 && <SimpleLine label="Nenhum boleto a vencer." />}
            {listaBoleto.map((slip) => (
              <MoneyRow
                key={slip.numeroIdentificacaoTitulo}
                iconName="barcode"
                title={slip.nomeBeneficiario}
                notes={[`Vence em ${DateUtil.format(slip.dataVencimento, 'DD/MM')}`]}
                amount={inReais(slip.valorTitulo)}
              />
            ))}
          </CardRows>
        )}
      </Loaded>
    </>
  );
}
