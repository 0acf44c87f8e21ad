/*
 * Lets the customer check the profile, read the notification and the terms, tick the box and
 * adhere. The type of the bank's notification ties these together: it chooses the link's text and
 * the terms that open, and it is sent with the adhesion. After success the cached adhesion answer
 * is corrected, and the strategy's own screen replaces this one.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { changeAnswer, useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { tell } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { hasInvestorProfile } from '../../profile/gate';
import type { InvestorProfile } from '../../profile/operations';
import { reportStocks } from '../shared/events';
import { StocksHeader } from '../shared/StocksHeader';
import { screenOf } from '../shared/strategies';
import { getAdhesion, type ProfileNotification, putAdhesion } from './operations';
import { linkTextOf } from './terms';

const AGREED = 'agreed';

/**
 * The title is reported as the event's label, and shown with a full stop added.
 */
function explain({ tituloMensagemNotificacao: title, textoMensagemNotificacao }: ProfileNotification) {
  reportStocks('BOTTOMSHEET', title);
  tell({ title: `${title}.`, text: textoMensagemNotificacao, yes: 'OK' });
}

export default function AdhesionSummaryScreen({
  navigation,
  route,
}: ScreenProps<{ profile: InvestorProfile; strategyCod: number }>) {
  const { profile, strategyCod } = route.params;
  const query = useAnswer(getAdhesion);
  // Lives in this screen's state, so the box must be ticked again on each new visit. The button
  // stays disabled until then.
  const [isAgreed, setAgreed] = useState(false);
  const notification = query.data?.notificacao;
  // Without a notification the type is 0, which has no declaration in the terms, so the plain link
  // text and the two basic tabs are used.
  const codigoTipoNotificacao = notification?.codigoTipoNotificacao ?? 0;

  async function adhere() {
    // Sends the same type that chose the terms on this screen, so the bank receives the one the
    // customer could read about.
    const record = {
      codigoEstrategia: strategyCod,
      codigoPerfilInvestidor: profile.codigoPerfilInvestidor,
      codigoTipoNotificacao,
    };
    const done = await order({
      send: () => putAdhesion(record),
      repeatable: true,
      // Asks the bank whether the customer has adhered. The answer counts as found only with a
      // yes; otherwise undefined says that there is no sign of the adhesion.
      lookUp: () => getAdhesion().then((found) => (isYes(found.indicadorAdesao) ? found : undefined)),
    });
    // Without a completed order, the screen and the ticked box stay, and the cached answer isn't
    // touched.
    if (!done) return;
    // CorvaneRoot reads this same answer. Without the change it could still take the customer for
    // someone who hasn't adhered and open the adhesion again. The other fields, such as the
    // notification, are kept.
    changeAnswer(getAdhesion, undefined, (known) => ({ ...known, indicadorAdesao: 'S' }));
    // Replaces the summary, so that going back doesn't lead to an adhesion that is already done.
    navigation.replace(screenOf(strategyCod));
    showToast({ message: 'Adesão feita' });
  }

  return (
    <ScreenContainer
      header={<StocksHeader navigation={navigation} title="Adesão" />}
      footer={query.data && <Button label="Aderir" disabled={!isAgreed} onPress={() => void adhere()} />}
    >
      <Title>Confira antes de aderir</Title>
      <Loaded query={query}>
        {() => (
          <>
            <Details
              details={[
                { label: 'Seu perfil', value: hasInvestorProfile(profile) ? profile.textoDescricaoPerfil : 'Não informado' },
              ]}
            />
            <CardRows>
              {notification && (
                <NavigationLine
                  label={notification.tituloMensagemNotificacao}
                  prefixIconProps={{ name: 'ui-information' }}
                  onPress={() => explain(notification)}
                />
              )}
              <NavigationLine
                label={linkTextOf(codigoTipoNotificacao)}
                prefixIconProps={{ name: 'file-document' }}
                onPress={() => navigation.push('CorvaneTerms', { codigoTipoNotificacao })}
              />
            </CardRows>
            <CheckboxGroup
              options={[{ id: AGREED, label: 'Li e aceito os termos' }]}
              checkedIds={new Set(isAgreed ? [AGREED] : [])}
              onCheck={(ids) => setAgreed(ids.has(AGREED))}
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
