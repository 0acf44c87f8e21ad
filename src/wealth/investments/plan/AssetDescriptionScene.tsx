/*
 * Describes one asset of a portfolio: a text from the bank, its class and its risk. The asset
 * comes with the route, and only the description is requested when the screen opens. For funds
 * there is also a line that loads the terms when pressed, and shows them on a screen of their own.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import type { AssetKey } from '../order/operations';
import { PRODUCT, shortRisk } from '../shared/products';
import {
  consultClassificationFinancialAssetPortfolioInvestment,
  INVESTMENT_TERM_ITEM_PARAMS,
  type Level,
  loadInvestmentItemTerm,
} from './operations';

type DescribedAsset = AssetKey & Pick<Level, 'nomeAtivoFinanceiro' | 'nomeClasse' | 'nomeTipoRiscoAtivo'>;

export default function AssetDescriptionScene({ navigation, route }: ScreenProps<{ asset: DescribedAsset }>) {
  const { asset } = route.params;
  const { codigoAtivoFinanceiro, nomeAtivoFinanceiro: title } = asset;
  const query = useAnswer(consultClassificationFinancialAssetPortfolioInvestment, { codigoAtivoFinanceiro });

  async function showTerm() {
    // For funds this text is the fund's code. The line that calls this function is shown only for
    // funds, so other products' texts never get here.
    const codigoFundoInvestimento = Number(asset.textoSubModalidadeInvestimento);
    const text = await run(() => loadInvestmentItemTerm({ codigoFundoInvestimento, ...INVESTMENT_TERM_ITEM_PARAMS }));
    // Without a text, the customer stays on this screen.
    if (text) navigation.push('ReceiptScene', { title, text, buttonLabel: 'OK' });
  }

  // Class and risk stand outside `Loaded` because they don't depend on the request. An empty
  // description leaves out its paragraph.
  return (
    <ScreenContainer header={title}>
      <Loaded query={query} what="a descrição">
        {({ textoDescricaoAtivoFinanceiro: text }) => (text ? <Paragraph>{text}</Paragraph> : null)}
      </Loaded>
      <Details details={[...fact('Classe', asset.nomeClasse), ...fact('Risco', shortRisk(asset.nomeTipoRiscoAtivo))]} />
      <CardRows>
        {asset.codigoProdutoInvestimentoFinanceiro === PRODUCT.FUND && (
          <NavigationLine label="Termo do fundo" prefixIconProps={{ name: 'file-document' }} onPress={showTerm} />
        )}
      </CardRows>
    </ScreenContainer>
  );
}
