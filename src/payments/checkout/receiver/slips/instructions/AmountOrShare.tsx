import { type ReactNode, useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Page } from '../../shared/Page';

interface Props {
  title: string;
  /** Labels of the three options. */
  labels: Record<Way, string>;
  /** In reais, and in percent of the slip. */
  amount?: number;
  share?: number;
  billValue: number;
  /** Called with 0 for the one that wasn't chosen. */
  onSave(amount: number, share: number): void;
  /** Additional fields, which are hidden if the customer chooses "none". */
  children?: ReactNode;
}

type Way = 'none' | 'amount' | 'share';

/** An editor for values that are either an amount or a percentage of the slip. */
export function AmountOrShare({ title, labels, amount, share, billValue, onSave, children }: Props) {
  const [way, setWay] = useState<Way>(amount ? 'amount' : share ? 'share' : 'none');
  const isShare = way === 'share';

  function check(value = 0) {
    if (value <= 0) return 'Informe quanto';
    return value >= (isShare ? 100 : billValue) ? 'Deve ser menor que o valor do boleto' : undefined;
  }

  return (
    <Page title={title} next={{ label: 'Salvar' }}>
      <RadioButtonGroup
        accessibilityLabel={title}
        options={Object.entries(labels).map(([id, label]) => ({ id, label }))}
        selectedId={way}
        onSelect={(id) => setWay(id as Way)}
      />
      <ScreenForm onSubmit={({ value }) => onSave(way === 'amount' ? Number(value) : 0, isShare ? Number(value) : 0)}>
        {way !== 'none' && (
          <>
            <MoneyField
              key={way}
              name="value"
              label={isShare ? 'Percentual' : 'Valor'}
              currencyType={isShare ? 'percentage' : undefined}
              initialValue={(isShare ? share : amount) || undefined}
              customValidation={({ value }) => check(value)}
            />
            {children}
          </>
        )}
      </ScreenForm>
    </Page>
  );
}
