import { useAskedOnce } from '@/core/query';
import type { Option } from '@/design-system/components/choice/options';
import { SelectField, type SelectFieldPropsType } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { inLanguage } from '@/design-system/translations/language';
import { retry } from '../task/retry';

interface Props extends Omit<SelectFieldPropsType, 'optionsList'> {
  name: string;
  /** The previous choice that the options depend on, such as the state for a list of cities. */
  of?: string | number;
  load(): Promise<Option[]>;
  /** The bank may have nothing to choose from. Then there is no field. */
  mayBeEmpty?: boolean;
  /** Called with the whole option, if the screen also needs its label. */
  onOption?(option: Option): void;
}

/** A field for choosing from one of the bank's lists. If the list can't be loaded, only this field shows an error. */
export function ListField({ of, load, mayBeEmpty = false, onSelect, onOption, ...field }: Props) {
  const query = useAskedOnce(load, { of });
  const hasFailed = Boolean(query.error) && !query.isFetching;

  function select(id: string) {
    onSelect?.(id);
    const option = query.data?.find((each) => each.id === id);
    if (option) onOption?.(option);
  }

  if (mayBeEmpty && query.data?.length === 0) return null;
  return (
    <>
      <SelectField
        {...field}
        optionsList={query.data ?? []}
        onSelect={select}
        disabled={!query.data}
        accessibilityLabel={query.isLoading ? `${inLanguage('Aguarde', 'Please wait')}: ${field.label}` : undefined}
        selectionLabel={query.isFetching ? inLanguage('Carregando…', 'Loading…') : field.selectionLabel}
        error={hasFailed ? inLanguage('Falha ao tentar recuperar opções', 'The options could not be loaded') : undefined}
      />
      {hasFailed && <Button {...retry(query.error, query.refetch)} kind="transparent" size="small" />}
    </>
  );
}
