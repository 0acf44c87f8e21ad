/*
 * Shows an employee's payslip for one chosen month and offers its PDF. The selected period is
 * turned into the year and month of the request, and both the query and the PDF loader use that
 * same month object. The answer then decides whether the `Month` view or a "no payment" message
 * appears, and whether `pdfFrame` gets a file name and so adds its buttons. `Month` splits the
 * items with `sectionsOf` and totals them in cents.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { formatCnpj, formatCpf, inReais, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { shiftMonth } from '@/design-system/calendar/months';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { TabPage } from '@/journeys/pages/TabPage';
import { MonthFrame } from '@/journeys/periods/MonthFrame';
import { currentMonth, type MonthPeriod } from '@/journeys/periods/periods';
import { useMonths } from '@/journeys/periods/useMonths';
import { NO_REGISTRATION } from '../../employee-access/employee';
import type { Employee } from '../../employee-access/operations';
import { findPayslip, findPayslipFile, type Payslip } from '../operations';
import { pdfFrame } from '../pdfFrame';
import { sectionsOf, sumOfGroup, sumOfSection, sumOfSections, type ViewMode } from './sections';

/**
 * Counted in years: `useMonths` is given 5 * 12 = 60 months.
 */
const MAX_YEAR_DIFF_SELECTOR = 5;
/** The day of the month from which this month's payslip is available. */
const LIMIT_DAY = 20;

/**
 * Before day 20 the newest month is the previous one: on 19 March it is February, on 20 March it
 * is March itself.
 */
const newestMonth = () => shiftMonth(currentMonth(), KovUser.serverNow().getDate() < LIMIT_DAY ? -1 : 0);

const NO_LIST = 'Não foi possível recuperar a lista de verbas desse mês. Tente novamente mais tarde.';

/**
 * A failure with code '500' is replaced by a `KovError` with a message about the list of items.
 * Other failures are thrown on unchanged, so the query fails in both cases.
 */
const loadPayslip = (month: Parameters<typeof findPayslip>[0]) =>
  findPayslip(month).catch((failure) => {
    throw failure.code === '500' ? new KovError(NO_LIST) : failure;
  });

interface Props extends ScreenProps {
  employee: Employee;
}

/** An employee's salary and deductions for a month. */
export default function PayslipScreen({ navigation, employee }: Props) {
  const months = useMonths(MAX_YEAR_DIFF_SELECTOR * 12, newestMonth());
  const { period } = months;
  // The id has the year first: '2024-03' gives `ano` 2024 and `mes` 3. Months count from 1 here,
  // unlike those of a JavaScript `Date`.
  const [ano, mes] = period.id.split('-').map(Number);
  const month = { matricula: employee.matricula, mes, ano };
  const query = useAnswer(loadPayslip, month);
  // A month without pay can arrive as a successful answer with an empty list, so the items are
  // checked, not just the answer. This is also false while there is no data yet.
  const isPaid = Boolean(query.data?.listaVerba?.length);
  // Without a file name `pdfFrame` returns just the plain header. `find` runs when a PDF button is
  // pressed, not when the screen is drawn.
  const issued = {
    title: 'Contracheque',
    fileName: isPaid && !months.isInOtherPeriodTab ? `Contracheque ${period.id}.pdf` : undefined,
    find: () => findPayslipFile(month),
  };
  return (
    <ListScreen {...pdfFrame(issued, navigation)}>
      <MonthFrame
        months={months}
        grid={{ title: 'Selecione um ano' }}
        query={query}
        onLoad={(_, isAgain) => isAgain && void query.refetch()}
      >
        <TabPage>
          <Loaded shape="amount" query={query}>
            {(payslip) =>
              isPaid ? (
                <Month key={period.id} payslip={payslip} period={period} employee={employee} />
              ) : (
                <Message
                  iconName="ui-calendar"
                  title={`Nenhum pagamento em ${period.monthComplete}`}
                  text="Escolha outro mês para ver o contracheque dele."
                />
              )
            }
          </Loaded>
        </TabPage>
      </MonthFrame>
    </ListScreen>
  );
}

const modes: { id: ViewMode; label: string }[] = [
  { id: 'default', label: 'Mês - Pagamentos/Descontos' },
  { id: 'adjust', label: 'Acerto - Pagamentos/Descontos' },
];

/**
 * The parent gives this a key of the period's id, so another month starts again in 'default' mode
 * instead of keeping the last choice.
 */
function Month({ payslip, period, employee }: { payslip: Payslip; period: MonthPeriod; employee: Employee }) {
  const [mode, setMode] = useState<ViewMode>('default');
  const { fontePagadora: source, dataPagamento, listaVerba = [] } = payslip;
  // The sections hold just the items of the chosen mode, so the large amount changes with the
  // buttons, while gross, consignments and net below come straight from the payslip. With month
  // items of 5000 and -800, the sections total 5000 and -800 and the head shows 4200.
  const sections = sectionsOf(listaVerba, mode);
  return (
    <>
      <AmountHead
        amount={writeMoney(sumOfSections(sections))}
        text={`Total da folha de pagamento, pago em ${DateUtil.format(dataPagamento)}`}
      />
      <SelectButtons
        stacked
        options={modes}
        checkedIds={new Set([mode])}
        onSelect={([chosen]) => chosen && setMode(chosen as ViewMode)}
      />
      {sections.length === 0 && <Message iconName="ui-information" title="Nenhum acerto neste mês" />}
      {sections.map((section) => (
        <CardRows key={section.title} title={section.title}>
          {section.data.map((group) => (
            <SimpleLine
              key={group.code}
              label={group.title}
              description={group.data.flatMap(({ subtitle }) => subtitle ?? []).join(' · ') || undefined}
              value={writeMoney(sumOfGroup(group))}
            />
          ))}
          <SimpleLine key="total" label="Total" value={writeMoney(sumOfSection(section))} />
        </CardRows>
      ))}
      <Details
        title="Dados do funcionário"
        details={[
          ...fact('Nome social', employee.nomeSocial),
          { label: 'Nome civil', value: employee.nomeCivil },
          { label: 'Matrícula', value: employee.matricula || NO_REGISTRATION },
          { label: 'CPF', value: formatCpf(employee.cpf) },
          { label: 'RG', value: employee.rg },
          { label: 'Fonte pagadora', value: source.nome },
          { label: 'CNPJ', value: formatCnpj(source.cnpj) },
          { label: 'Mês/Ano de referência', value: period.monthComplete },
          { label: 'Provento bruto', value: inReais(payslip.valorBruto) },
          { label: 'Consignações', value: inReais(payslip.valorConsignacoes) },
          { label: 'Líquido', value: inReais(payslip.valorLiquido) },
        ]}
      />
    </>
  );
}
