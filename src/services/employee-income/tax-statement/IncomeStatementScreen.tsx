/*
 * Shows an employee's income statement for one year, with a carousel of years and a PDF to save. A
 * first query finds the years that have a statement. If there is one, `Statement` runs a second
 * query for the selected year. If there is none, `NoStatement` explains why and then leaves the
 * screen.
 */
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { Card } from '@/design-system/components/card/Card';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ask } from '@/journeys/asking/ask';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { PeriodCarousel } from '@/journeys/periods/PeriodCarousel';
import { nameOf } from '../../employee-access/employee';
import type { Employee } from '../../employee-access/operations';
import {
  type BaseYears,
  EarningGetRegistrationsCode as Code,
  findBaseYears,
  findIncomeStatement,
  findIncomeStatementFile,
} from '../operations';
import { pdfFrame } from '../pdfFrame';
import { sectionsOfStatement, toYears, writeServerDate } from './sections';

interface Props extends ScreenProps {
  employee: Employee;
}

/** The employee's yearly statements for the tax office. */
export default function IncomeStatementScreen({ navigation, employee }: Props) {
  const { matricula } = employee;
  // Not cached, because the statement may have become available since the last visit.
  const query = useAnswer(findBaseYears, { matricula });
  // Empty until the answer arrives, and sorted oldest first, which is why the last entry below is
  // the newest year.
  const years = toYears(query.data?.anosBase);
  // Stays undefined until the user picks a year. Until then the newest one is shown: with '2021'
  // and '2023' that is '2023'.
  const [chosen, setChosen] = useState<string>();
  const year = chosen ?? years.at(-1);
  // With no year there is no file name, so `pdfFrame` adds no PDF buttons and `find` is not
  // reached with an undefined year.
  const issued = {
    title: 'Informe de rendimentos',
    fileName: year && `Informe de rendimentos ${year}.pdf`,
    find: () => findIncomeStatementFile({ matricula, anoBase: Number(year) }),
  };
  // The carousel works with places in `years`, so the choice is translated back to a year. The key
  // on `Statement` makes it start afresh for each year.
  return (
    <ListScreen {...pdfFrame(issued, navigation)}>
      {year && (
        <PeriodCarousel
          items={years.map((label) => ({ label, accessibilityLabel: `Ano-base ${label}` }))}
          selectedItemIndex={years.indexOf(year)}
          onSelect={(place) => setChosen(years[place])}
        />
      )}
      <TabPage>
        <Loaded query={query}>
          {(answer) =>
            year ? (
              <Statement key={year} employee={employee} year={year} />
            ) : (
              <NoStatement answer={answer} onDismiss={navigation.goBack} />
            )
          }
        </Loaded>
      </TabPage>
    </ListScreen>
  );
}

const NO_STATEMENT = {
  title: 'Hmm! Não há comprovante de rendimentos disponível.',
  text: 'O comprovante de cada ano chega aqui até o fim de fevereiro do ano seguinte.',
};
/**
 * Return codes that need their own explanation. Any other code falls back to `NO_STATEMENT`.
 */
const outcomes: Partial<Record<Code, { title: string; text: string }>> = {
  [Code.NotFound]: {
    title: 'Hmm! Esta opção não está disponível',
    text: 'Não encontramos sua matrícula. Fale com a área de pessoas do banco.',
  },
  [Code.OnlyFunctionKey]: {
    title: 'Hmm! Esta opção não está disponível',
    text: 'Sua chave é só de função. Peça o comprovante a quem paga o seu salário.',
  },
};

/**
 * Draws nothing itself: the message comes from `ask`, and the screen behind it stays empty.
 */
function NoStatement({ answer, onDismiss }: { answer: BaseYears; onDismiss(): void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: shows the message only once
  useEffect(() => {
    // The result of `ask` is not looked at, so whichever way the message is answered, the user
    // goes back. The effect depends on `answer` alone, so a new `onDismiss` function on a later
    // render does not open the message again.
    void ask(outcomes[answer.codigoRetorno] ?? NO_STATEMENT).then(onDismiss);
  }, [answer]);
  return null;
}

function Statement({ employee, year }: { employee: Employee; year: string }) {
  const { matricula } = employee;
  const query = useAnswer(findIncomeStatement, { matricula, anoBase: Number(year) });
  const image = KovUser.currentClient?.image;
  return (
    <Loaded query={query}>
      {(statement) => {
        // Empty if the bank sent its placeholder for a missing date. The line with the issue date
        // then has no text, instead of showing the year 1.
        const issued = writeServerDate(statement.dataEmissao);
        return (
          <>
            <Card>
              <Avatar
                isOwn
                size="large"
                source={image ? { base64: image } : undefined}
                label={nameOf(employee)}
                caption={`Ano-base ${year}`}
                description={issued && `Emitido em ${issued}`}
              />
            </Card>
            {sectionsOfStatement(statement).map(({ title, lines }) => (
              <CardRows key={title} title={title}>
                {lines.map(({ key, ...line }) => (
                  <SimpleLine key={key} {...line} />
                ))}
              </CardRows>
            ))}
          </>
        );
      }}
    </Loaded>
  );
}
