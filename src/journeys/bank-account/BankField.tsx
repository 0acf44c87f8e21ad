import { useEffect, useRef, useState } from 'react';
import { queryClient } from '@/core/query';
import { Loader } from '@/design-system/components/feedback/Loader';
import { Button } from '@/design-system/components/press/Button';
import { KovOptionList, type KovOptionListHandle } from '@/ui-kit/choice/KovOptionList';
import type { OptionSection } from '@/ui-kit/choice/option-sections';
import { alertError } from '../task/run';
import { type Bank, mainBanks } from './banks';
import { listBanks } from './operations';

/** A query for the banks behind "OUTROS BANCOS". */
export interface OtherBanks {
  queryKey: unknown[];
  queryFn(): Promise<OptionSection[]>;
}
const ALL_BANKS: OtherBanks = { queryKey: ['banks'], queryFn: () => listBanks() };

interface Props {
  /** Key of the chosen bank in the form's record. */
  formID: string;
  initial?: Bank;
  /** Those that are there at once. */
  first?: OptionSection[];
  otherBanks?: OtherBanks;
  /** Said when none is chosen. */
  missing?: string;
  onChange?(bank: Bank): void;
}

/** A bank out of the whole country's. The most used ones are there at once; the others come when the customer looks for them. */
export function BankField({ formID, initial, first = mainBanks, otherBanks = ALL_BANKS, missing, onChange }: Props) {
  const field = useRef<KovOptionListHandle>(null);
  const [banks, setBanks] = useState(first);
  const [isLoading, setLoading] = useState(false);
  const [hasAll, setHasAll] = useState(false);

  async function loadOthers() {
    if (hasAll || isLoading) return;
    setLoading(true);
    await queryClient.fetchQuery({ ...otherBanks, staleTime: Number.POSITIVE_INFINITY }).then((all) => {
      if (all.length > 0) setBanks(all);
      setHasAll(true);
    }, alertError);
    setLoading(false);
  }

  // The search lies above the screen, so what it shows is handed to it.
  useEffect(() => {
    const others = isLoading ? (
      <Loader type="spinner" message="Carregando outros bancos" />
    ) : (
      <Button
        label="OUTROS BANCOS"
        accessibilityLabel="outros bancos"
        kind="transparent"
        width="auto"
        onPress={() => void loadOthers()}
      />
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
      selectedOption={initial}
      onChangeSearchText={(text) => text && void loadOthers()}
      onOptionSelection={(bank) => onChange?.(bank as Bank)}
      style={{ marginHorizontal: 0 }}
    />
  );
}
