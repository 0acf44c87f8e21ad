import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '../amounts/amounts';
import { choose } from '../asking/choose';
import { askCardCode, forgetCardCode } from './card-code';
import { describeSource, type PaymentSource, sourceId, sourceName } from './source';
import { useMissingSavings } from './useSources';

interface Props<S> {
  /** "Pagar com" */
  label: string;
  /** Title of the sheet, by default the label. */
  title?: string;
  sources: S[];
  chosen?: S;
  /** Called with the new source. If it is a card, its security code has already been asked for. */
  onChange(source: S): void;
}

/** A row that shows how the customer pays, and offers the other sources in a sheet. Use it inside `CardRows`. */
export function SourceLine<S extends PaymentSource>({ label, title = label, sources, chosen, onChange }: Props<S>) {
  const reais = useReais();
  const savings = useMissingSavings();

  async function chooseSource() {
    const picked = await choose({ title, options: sources.map((value) => ({ ...describeSource(value, reais), value })) });
    const source = picked && (await askCardCode(picked));
    if (!source) return;
    if (chosen) forgetCardCode(chosen);
    onChange(source);
  }

  // The sheet stays as it was opened, so it has to wait until the list is complete.
  const hasChoice = !savings.isLoading && sources.some((each) => !chosen || sourceId(each) !== sourceId(chosen));
  return (
    <NavigationLine
      label={label}
      value={chosen && sourceName(chosen)}
      description={savings.note}
      prefixIconProps={{ name: 'wallet' }}
      onPress={hasChoice ? () => void chooseSource() : undefined}
    />
  );
}
