import { useEffect, useRef, useState } from 'react';
import { fetchAnswer } from '@/core/query';
import { Loader } from '@/design-system/components/feedback/Loader';
import { Button } from '@/design-system/components/press/Button';
import { KovOptionList, type KovOptionListHandle } from '@/ui-kit/choice/KovOptionList';
import type { OptionSection } from '@/ui-kit/choice/option-sections';
import { useErrorAlert } from '../task/useErrorAlert';
import { type Bank, mainBanks } from './banks';
import { listBanks } from './operations';

const findAllBanks = () => fetchAnswer(listBanks);

/** Banks that only receive Pix may have no code, so a missing code finds none of them. */
const optionBy = (sections: OptionSection[], code?: string) =>
  code ? sections.flatMap(({ opcoes }) => opcoes).find(({ valor }) => valor === code) : undefined;

interface Props {
  /** The value's key in the form. */
  formID: string;
  /** If it has no name, the name is looked up by the bank's code. */
  initial?: Bank;
  /** Banks that are available immediately. */
  first?: OptionSection[];
  /** Loads the banks behind "OUTROS BANCOS". */
  otherBanks?(): Promise<OptionSection[]>;
  /** Error text if no bank is chosen. */
  missing?: string;
  onChange?(bank: Bank): void;
}

/** A field for choosing a bank. The most used ones are there at once, all others are loaded when the customer searches. */
export function BankField({ formID, initial, first = mainBanks, otherBanks = findAllBanks, missing, onChange }: Props) {
  const field = useRef<KovOptionListHandle>(null);
  const [banks, setBanks] = useState(first);
  const [isLoading, setLoading] = useState(false);
  const [hasAll, setHasAll] = useState(false);
  const [failure, setFailure] = useState<Error>();
  useErrorAlert(failure);

  async function loadOthers() {
    if (hasAll || isLoading) return;
    setLoading(true);
    await otherBanks().then((all) => {
      if (all.length > 0) setBanks(all);
      setHasAll(true);
    }, setFailure);
    setLoading(false);
  }

  const selected = initial?.texto ? initial : optionBy(banks, initial?.valor);
  const isUnknown = initial !== undefined && !selected;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is loaded only once
  useEffect(() => {
    if (isUnknown) void loadOthers();
  }, [isUnknown]);

  // The search screen is an overlay, which this component's render doesn't update by itself.
  useEffect(() => {
    const others = isLoading ? (
      <Loader type="spinner" message="Carregando outros bancos" />
    ) : (
      <Button label="OUTROS BANCOS" accessibilityLabel="outros bancos" kind="transparent" onPress={() => void loadOthers()} />
    );
    field.current?.OptionListSearchScreenRef.setState({ listFooterComponent: hasAll ? undefined : others });
  });

  return (
    <KovOptionList
      ref={field}
      formID={formID}
      title="Banco"
      searchPlaceholder="Nome ou número do banco"
      required
      requiredMsg={missing}
      first
      showIcon
      options={banks}
      selectedOption={selected}
      // After a failure only the button tries again. Otherwise there would be a message at every key press.
      onChangeSearchText={(text) => text && !failure && void loadOthers()}
      onOptionSelection={(bank) => onChange?.(bank as Bank)}
      style={{ marginHorizontal: 0 }}
    />
  );
}
