import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '../amounts/amounts';
import { choose } from '../asking/choose';
import { askCardCode, forgetCardCode } from './card-code';
import { describeSource, type PaymentSource, sourceName } from './source';

interface Props<S> {
  /** "Pagar com" */
  label: string;
  /** Of the sheet, where the label won't do. */
  title?: string;
  sources: S[];
  chosen?: S;
  /** A card comes with its code. */
  onChange(source: S): void;
}

/** The row of a `CardRows` that says what pays, and offers the other sources in a sheet. */
export function SourceLine<S extends PaymentSource>({ label, title = label, sources, chosen, onChange }: Props<S>) {
  const reais = useReais();

  async function chooseSource() {
    const picked = await choose({ title, options: sources.map((value) => ({ ...describeSource(value, reais), value })) });
    const source = picked && (await askCardCode(picked));
    if (!source) return;
    if (chosen) forgetCardCode(chosen);
    onChange(source);
  }

  const hasChoice = sources.length > 1;
  return (
    <NavigationLine
      chevron={hasChoice}
      label={label}
      value={chosen && sourceName(chosen)}
      prefixIconProps={{ name: 'wallet' }}
      onPress={hasChoice ? () => void chooseSource() : undefined}
    />
  );
}
