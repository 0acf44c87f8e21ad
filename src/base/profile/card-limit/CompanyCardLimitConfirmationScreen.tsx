import { Fragment } from 'react';
import { describeNumbers } from '@/base/login';
import { aboutLimits } from '@/cards';
import { KovNavigation, KovRenderer, type ScreenProps } from '@/core/navigation';
import { inReais, Money } from '@/core/text';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { goHome } from '@/journeys/flow/goHome';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { CardRows } from '@/journeys/pages/CardRows';
import { findPendencies } from '@/journeys/pendencies/pendencies';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { type LimitRequest, requestCardAdvance } from './operations';

interface Params {
  /** The card area's own name of the request. `confirmar` contains it too. */
  params?: { numeroSolicitacaoLimiteEmpresarial?: number | string };
  confirmar: LimitRequest;
}

/** The requested limits of a company's cards, before they are sent to the bank. */
export default function CompanyCardLimitConfirmationScreen({ navigation, route: { params } }: ScreenProps<Params>) {
  const { listaPortadores, numeroSolicitacaoLimiteEmpresarial, valorLimiteSolicitado } = params.confirmar;
  const limit = inReais(valorLimiteSolicitado);
  const cards = listaPortadores.flatMap(({ listaSolicitacao = [] }) => listaSolicitacao.map((card) => card.textoSolicitacao));

  async function nextScreen() {
    const done = await order({
      title: {
        does: 'ask for',
        amount: Money.cents(valorLimiteSolicitado),
        payee: `o limite de ${cards.join(', ')}`,
      },
      leave() {
        goHome();
        KovNavigation.navigation?.navigate('PendingSignatures');
      },
      send: () => requestCardAdvance({ numeroSolicitacaoLimiteEmpresarial, valorLimiteSolicitado }),
      ...newIn(
        findPendencies,
        (pendency) => pendency.numeroSequencialOperacaoPendente,
        ({ valorOperacao, textoReferencia }) =>
          Money.cents(valorOperacao) === Money.cents(valorLimiteSolicitado) &&
          textoReferencia === aboutLimits({ numeroSolicitacaoLimiteEmpresarial }),
      ),
    });
    if (!done) return;
    goHome(); // so that nobody returns to request it again
    KovRenderer.render('aparelho:menu?acao=tela/Pendencias/entrada', {});
    showToast({ message: 'Falta confirmar o pedido' });
  }

  return (
    <ScreenContainer
      header={<KovNavigationHeader title="Confirmar limite" navigation={navigation} />}
      footer={<Button label={`Pedir ${limit}`} onPress={nextScreen} />}
    >
      <Title size="display">{limit}</Title>
      {listaPortadores.map((holder) => (
        <Fragment key={holder.nomePersonalizadoPortador}>
          <Avatar
            source={holder.foto ? { base64: holder.foto } : undefined}
            label={holder.nomePersonalizadoPortador}
            description={describeNumbers(holder.codigoPrefixoAgencia, holder.numeroContaCorrente)}
          />
          <CardRows>
            {holder.listaSolicitacao?.map(({ textoSolicitacao, valorSolicitacao }) => (
              <SimpleLine key={textoSolicitacao} label={textoSolicitacao} value={valorSolicitacao && inReais(valorSolicitacao)} />
            ))}
          </CardRows>
        </Fragment>
      ))}
    </ScreenContainer>
  );
}
