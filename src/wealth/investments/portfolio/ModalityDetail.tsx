/*
 * Shows a single holding with its balances, a way to its statement and, where available, a chart
 * and a description. The holding from the route passes through `useHolding`, and the result feeds
 * the requests, the texts and the actions. `useDescription` waits for the investor profile, while
 * `useScreensAhead` asks for the action addresses as soon as the screen opens. Neither holds back
 * the balances.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { useInvestorProfile } from '../profile/gate';
import { InvestOrRedeem } from '../shared/InvestOrRedeem';
import { useAmountsEye } from '../shared/useAmountsEye';
import { ProductYield } from '../yield/ProductYield';
import { useHolding, worthOf } from './holdings';
import { type HeldProduct, requestParameterizedText } from './operations';
import { findScreen, graceEndOf, hasChart, messageTypeOf, moveMoney, screenWanted, showStatement } from './productActions';

function useDescription(product: HeldProduct) {
  const profile = useInvestorProfile().data;
  // The request needs the profile's type, so until the profile is there, null is passed instead of
  // a request.
  const asked = profile && {
    codigoTipoMensagemInvestimentoPesquisa: messageTypeOf(product),
    codigoTipoPerfilPesquisa: profile.codigoTipoPerfil,
  };
  const { data } = useAnswer(requestParameterizedText, asked ?? null);
  // Undefined until an answer arrives; the screen then simply has no note.
  return data?.textoDescricaoMensagemInvestimento;
}

/** Preloads the addresses of the three actions. If several fail, only one error is shown. */
function useScreensAhead(product: HeldProduct) {
  // Holdings without an asset code skip these requests. Hooks must run on every render, so they
  // are switched off by an option rather than left out.
  const options = { enabled: Boolean(product.codigoAtivo) };
  // 'I' and 'R' are the letters that the footer passes to `moveMoney`.
  const results = [
    useAnswer(findScreen, screenWanted(product, 'E'), options),
    useAnswer(findScreen, screenWanted(product, 'R'), options),
    useAnswer(findScreen, screenWanted(product, 'I'), options),
  ];
  const failure = results.find((each) => each.error)?.error;
  // Waits until none of the three is still fetching, then passes on the first error in their
  // order. Until then, or without an error, the alert gets null.
  useErrorAlert((results.every(({ isFetching }) => !isFetching) && failure) || null);
}

/** An investment that isn't a fund. Investing more and redeeming happen on native screens. */
export default function ModalityDetail({ navigation, route }: ScreenProps<{ detail: HeldProduct }>) {
  const product = useHolding(route.params.detail);
  const write = useReais();
  // These balances are texts in reais, converted to cents before they are written.
  const amount = (label: string, reais: string) => ({ label, value: write(Money.cents(reais)) });
  const description = useDescription(product);
  useScreensAhead(product);

  // The balance, the statement and the footer are always there. The detailed balances need an
  // asset code, the chart depends on `hasChart`, and the note needs a text that isn't empty.
  return (
    <ScreenContainer
      header={<NavbarHeader title={product.nomeProduto} rightIconButtons={useAmountsEye()} />}
      footer={
        <InvestOrRedeem
          onInvest={() => moveMoney(product, 'I', navigation)}
          onRedeem={() => moveMoney(product, 'R', navigation)}
        />
      }
    >
      <AmountHead amount={write(worthOf(product))} text="Saldo total" />
      {product.codigoAtivo ? (
        <Details
          details={[
            amount('Disponível', product.valorSaldoDisponivel),
            amount('Em carência', product.valorSaldoCarencia),
            ...fact('Carência até', withSlashes(graceEndOf(product))),
            amount('Bloqueado', product.valorSaldoBloqueado),
          ]}
        />
      ) : null}
      <CardRows>
        <NavigationLine
          label="Extrato"
          prefixIconProps={{ name: 'file-document' }}
          onPress={() => showStatement(product, navigation)}
        />
      </CardRows>
      {hasChart(product) && (
        <ProductYield
          name={product.nomeProduto}
          product={product.codigoProdutoOperacao}
          modality={product.codigoModalidadeOperacao}
          subModality={product.textoSubModalidadeInvestimento}
        />
      )}
      {description ? <Note>{description}</Note> : null}
    </ScreenContainer>
  );
}
