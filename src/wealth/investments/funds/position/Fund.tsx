/*
 * Shows one fund, and lets the customer invest, redeem, read documents or cancel a movement. The
 * fund's details and the customer's position are separate queries, both started from the code in
 * the route. The position decides whether redeeming is offered and is drawn by Position, inside
 * the fund's Loaded because it needs the loaded details. Most taps go through the functions in
 * actions, which report the event and navigate.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { useReais } from '@/journeys/amounts/amounts';
import { writePercent } from '@/journeys/amounts/writePercent';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { FOR_FUNDS, validateProfile } from '../../profile/gate';
import { InvestOrRedeem } from '../../shared/InvestOrRedeem';
import { aboutProduct, riskName, writeSettlement } from '../../shared/products';
import { useAmountsEye } from '../../shared/useAmountsEye';
import { ProductYield } from '../../yield/ProductYield';
import type { FundDetail, OfFund } from '../operations';
import { type HeldInFund, loadCancellable, useFund, usePosition } from '../queries';
import { FUND_DOCUMENTS, openCancellation, openDocument, openRedemption, openStatement } from './actions';
import { takeCreditOffer, useCreditOffer } from './structuredCredit';

interface Params {
  /** In the list of the customer's own funds, the amount is the balance. */
  item: OfFund & { valorRentabilidadePrimeiroAno?: number | string };
  myFund?: boolean;
}

/** One fund: the customer's position, its performance, conditions and documents. */
export default function Fund({ navigation, route }: ScreenProps<Params>) {
  const { item } = route.params;
  // The code may come from a link. useFund checks it before asking the bank, so a malformed one
  // ends as an error of this query.
  const query = useFund(item.codigoFundo);
  const fund = query.data;
  const position = usePosition(item.codigoFundo);
  // False while the position is loading, if it fails, and for a total of 0. Redeeming is therefore
  // offered only once a balance is known.
  const isHeld = Boolean(position.data?.total);

  /** Customers who leave the questionnaire can still open the form, which asks again later. */
  async function invest() {
    // The result isn't used. Awaiting it only makes sure that the form opens after the profile
    // step has ended.
    await validateProfile(navigation, FOR_FUNDS);
    navigation.navigate('FundApplicationScreen', { codigoFundo: item.codigoFundo });
  }

  // The footer waits for the fund because openRedemption needs its full details. When isHeld
  // changes, the new key makes React mount the container and everything in it afresh, while the
  // queries called above belong to this component and stay.
  return (
    <ScreenContainer
      // After the first investment, the customer's position is added at the top, so the screen must start there again.
      key={String(isHeld)}
      header={<NavbarHeader title={fund?.nomeReduzidoFundo ?? 'Fundo'} rightIconButtons={useAmountsEye()} />}
      footer={
        fund && <InvestOrRedeem onInvest={invest} onRedeem={isHeld ? () => openRedemption(fund, item, navigation) : undefined} />
      }
    >
      <Loaded shape="amount" query={query}>
        {(loaded) => (
          <>
            <Loaded shape="amount" query={position} isPart>
              {(held) => <Position position={held} fund={loaded} item={item} navigation={navigation} />}
            </Loaded>
            <WaitingNote about={aboutProduct(item.codigoFundo)} />
            <Details title="Sobre o fundo" details={termsOf(loaded)} />
            <ProductYield
              name="Fundo"
              product={loaded.codigoProdutoInvestimentoFinanceiro}
              modality={loaded.codigoModalidadeInvestimentoFinanceiro}
              subModality={loaded.textoSubModalidadeInvestimento}
            />
            <CardRows title="Documentos">
              {FUND_DOCUMENTS.map((document) => (
                <NavigationLine
                  key={document.title}
                  label={document.title}
                  prefixIconProps={{ name: 'file-document' }}
                  onPress={() => openDocument(document, loaded, navigation)}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * The results of fact are spread because it returns a list, so it can add a row or leave it out.
 * The other rows are there for each fund, and writeSettlement also has to cope with a missing
 * number of days.
 */
const termsOf = (fund: FundDetail) => [
  ...fact('Categoria', fund.textoTipoFamiliaFundo),
  ...fact('Risco', riskName(fund.codigoTipoRiscoFundo)),
  { label: 'Aplicação mínima', value: inReais(fund.valorAplicacaoMinimo) },
  { label: 'Prazo de resgate', value: writeSettlement(fund.quantidadeDiaPrazoFinanceiroResgate) },
  { label: 'Taxa de administração', value: `${writePercent(fund.percentualTaxaAdministracao)} ao ano` },
];

/**
 * The position's amounts are in cents. Both fund and item carry the same code: fund has the loaded
 * details that the statement needs, and item is the route's own object, passed on to the
 * cancellation.
 */
interface PositionProps {
  position: HeldInFund;
  fund: FundDetail;
  item: OfFund;
  navigation: Navigation;
}

function Position({ position: { total, available }, fund, item, navigation }: PositionProps) {
  const write = useReais();
  const isHeld = total > 0;
  // Only the data is taken, so a list that is still loading or has failed is undefined. The
  // section then depends on the balance alone, and openCancellation passes the undefined on.
  const transactions = useAnswer(loadCancellable, fund.codigoFundo).data;
  // This hook has to run before the early return below, since React needs the same hooks in each
  // render. Without a balance it is disabled and gives no offer. As an example of that return, a
  // total of 0 with one cancellable movement still shows the section, but with an empty list it
  // shows nothing.
  const offer = useCreditOffer(isHeld);
  // Even if everything has been redeemed, the customer may still be able to cancel that.
  if (!isHeld && !transactions?.length) return null;
  // The two amounts can differ: with a total of 100000 cents and 40000 of them securing a loan,
  // the head shows 1,000 reais and the row below it 600.
  return (
    <>
      <AmountHead amount={write(total)} text="Saldo no fundo" />
      <Details details={[{ label: 'Disponível para resgate', value: write(available) }]} />
      <CardRows>
        <NavigationLine
          label="Extrato"
          prefixIconProps={{ name: 'file-document' }}
          onPress={() => openStatement(fund, navigation)}
        />
        <NavigationLine
          label="Cancelar movimentação"
          prefixIconProps={{ name: 'undo' }}
          onPress={() => openCancellation(item, transactions, navigation)}
        />
        {offer && (
          <NavigationLine
            label="Crédito com garantia"
            description="Dinheiro na conta sem resgatar"
            prefixIconProps={{ name: 'money-note-coin' }}
            onPress={() => takeCreditOffer(offer, navigation)}
          />
        )}
      </CardRows>
    </>
  );
}
