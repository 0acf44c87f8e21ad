/*
 * Shows the catalogue of pension funds and lets the customer read about each one. The list comes
 * from getListFunds and is drawn by LoadedRows, one line per fund with the first part of its
 * description, cut if long. Pressing a line opens a dialog with all parts of the description, and
 * from there openFundRegulation can show the fund's regulations.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ask } from '@/journeys/asking/ask';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { PensionPage } from '../shared/PensionPage';
import { openFundRegulation } from './documents';
import { type CatalogueFund, getListFunds } from './operations';

/**
 * Counts characters before the dots: 155 stay whole, while 156 become the first 155 plus "...".
 */
const LONGEST = 155;

const shortened = (text = '') => (text.length > LONGEST ? `${text.slice(0, LONGEST)}...` : text);

export default function PensionFunds({ navigation }: ScreenProps) {
  const funds = useAnswer(getListFunds);
  async function handleChosenCategory({ id, textoNome, listaDescricao = [] }: CatalogueFund) {
    const hasRead = await ask({
      title: textoNome,
      text: listaDescricao.map(({ textoDescricao }) => textoDescricao).join(''),
      no: id === undefined ? undefined : 'Ver regulamento',
    });
    // Only an explicit false, the answer of the "Ver regulamento" button, opens the document. A
    // fund without an id has no such button.
    if (id !== undefined && hasRead === false) await openFundRegulation(id, navigation);
  }

  return (
    <PensionPage title="Fundos de previdência">
      <LoadedRows query={funds} empty={{ iconName: 'tv-investimentos', title: 'Nenhum fundo disponível agora' }}>
        {(fund) => (
          <NavigationLine
            key={fund.textoNome}
            label={fund.textoNome.toUpperCase()}
            accessibilityLabel={fund.textoNome}
            description={shortened(fund.listaDescricao?.[0]?.textoDescricao)}
            onPress={() => handleChosenCategory(fund)}
          />
        )}
      </LoadedRows>
    </PensionPage>
  );
}
