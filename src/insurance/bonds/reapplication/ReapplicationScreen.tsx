/*
 * Lets customers put the money of finished single-payment bonds into new ones. Loading opens a
 * sale and lists the titles with it, and the same sale is kept for the order. The ticked ids are
 * matched with the loaded titles on submit, sent after signing, and the result then replaces the
 * screens that led here.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { countOf } from '@/core/text';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { sign } from '@/journeys/order/sign';
import { Loaded } from '@/journeys/pages/Loaded';
import { bankDay } from '@/journeys/source/bankDay';
import type { ReapplicableTitle } from '../records';
import { getReapplicationList, loadHolder, openSale, reapplicationContract } from '../sale';
import { showResult } from '../showResult';
import { formatCapMoney } from '../texts';
import { warn } from '../warn';

/**
 * Opens the sale with loadHolder instead of the default, which would fail for customers who may
 * not buy. The list needs the sale's tax number and token, so the two requests can't run side by
 * side.
 */
async function loadTitles() {
  const sale = await openSale(loadHolder);
  return { sale, titles: await getReapplicationList(sale) };
}

/**
 * The id is the title's code as text, and reapply compares it in the same form. A balance of zero
 * leaves the amount blank, because formatCapMoney has no text for zero.
 */
const optionOf = ({ titleIdentificationCode, capitalizationTitleBalance }: ReapplicableTitle) => ({
  id: String(titleIdentificationCode),
  label: `Tallir Pagamento Único ${titleIdentificationCode}`,
  description: [
    `Valor guardado: ${formatCapMoney(capitalizationTitleBalance)}`,
    `Data da renovação: ${bankDay()}`,
    'Vigência do novo título: +24 meses',
  ].join('\n'),
});

export default function ReapplicationScreen({ navigation }: ScreenProps) {
  const query = useAnswer(loadTitles);
  const [ticked, setTicked] = useState(new Set<string>());

  async function reapply() {
    const { sale, titles = [] } = query.data ?? {};
    // Ids without a loaded title are dropped, so the count in the title, the request and the
    // result all come from the same list.
    const chosen = [...ticked].flatMap((code) => titles.find((title) => String(title.titleIdentificationCode) === code) ?? []);
    if (!sale) return;
    const title = `Reaplicar ${countOf(chosen.length, 'título')}`;
    const done = await sign<object>({
      title,
      // Each bond can only be reapplied once.
      repeatable: true,
      send: (password) => reapplicationContract(chosen, sale, password),
      // Finds out from a fresh list whether the order went through, relying on titles leaving it
      // once they are reapplied. One that is still there means not done: with 7 and 9 chosen and 9
      // still listed, the result is undefined.
      async lookUp() {
        const left = (await getReapplicationList(sale)).map(({ titleIdentificationCode }) => titleIdentificationCode);
        return chosen.some(({ titleIdentificationCode }) => left.includes(titleIdentificationCode)) ? undefined : chosen;
      },
    });
    if (!done) return;
    // Built from the titles as loaded before the order, since they are no longer in the list
    // afterwards and the answer isn't read.
    const details = chosen.map((each) => ({
      label: `Título ${each.titleIdentificationCode}`,
      value: formatCapMoney(each.capitalizationTitleBalance),
    }));
    const text = 'Seu dinheiro segue guardado e concorre por mais 24 meses.';
    showResult({ title: 'Reaplicação feita', text, details }, navigation, 'ReapplicationSuccessScreen');
  }

  // The button appears only with at least one title, so neither loading nor an empty list offers
  // anything to submit. A submit without a tick ends in the warning with the text of missing.
  return (
    <ScreenContainer
      header="Reaplicação"
      footer={query.data?.titles.length ? <Button label="Reaplicar" onPressFormBehavior="submit" /> : undefined}
    >
      <Loaded
        query={query}
        listIn={({ titles }) => titles}
        empty={{
          iconName: 'coins',
          title: 'Nenhum título para reaplicar',
          text: 'Os de pagamento único aparecem aqui no fim do prazo.',
        }}
      >
        {({ titles }) => (
          <ScreenForm onSubmit={reapply} onError={(errors) => warn(errors.titles)}>
            <CheckboxGroup
              name="titles"
              label="Quais títulos quer reaplicar?"
              missing="Escolha ao menos um título para reaplicar."
              options={titles.map(optionOf)}
              checkedIds={ticked}
              onCheck={setTicked}
            />
          </ScreenForm>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
