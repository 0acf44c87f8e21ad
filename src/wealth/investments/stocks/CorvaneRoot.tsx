/*
 * Shows the entry page for stocks: a tutorial when the first-access mark calls back, otherwise
 * links to the customer's wallet and to the strategies. The adhesion answer decides where a
 * strategy leads: to its own screen for a customer who has adhered, or else to the adhesion flow,
 * which carries the strategy's code along so that it can end on the right screen. The wallet query
 * runs beside it and affects nothing but the wallet's row.
 */
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { defineMark } from '@/journeys/task/mark';
import { getAdhesion } from './adhesion/operations';
import { INVOLVED_RISK } from './adhesion/terms';
import { RADAR_STRATEGY, screenOf, WALLET_STRATEGY } from './shared/strategies';
import { getMyWallet } from './wallet/operations';

const firstAccess = defineMark('CORVANE', 'FIRST_ACCESS_TSB', 'FIRST_ACCESS');

const PAGES = [
  {
    illustration: 'aplixAdesao1',
    text: 'Invista em ações com quem acompanha o mercado',
    description: 'Os analistas do Corvane sugerem, e você decide.',
  },
  {
    illustration: 'aplixAdesao2',
    text: 'Uma carteira pronta',
    description: 'Escolha o valor e compre cinco empresas de uma vez.',
  },
  {
    illustration: 'aplixAdesao3',
    text: 'Oportunidades no Radar',
    description: 'Receba um aviso quando houver uma sugestão de compra.',
  },
];

const STRATEGIES = [
  { strategyCod: WALLET_STRATEGY, icon: 'wallet', label: 'Carteira sugerida', description: 'Cinco ações para o longo prazo' },
  { strategyCod: RADAR_STRATEGY, icon: 'business-graph-line', label: 'Radar', description: 'Sugestões de compra, uma a uma' },
];

/**
 * The hooks all stand above the early return for the tutorial, because React needs the same hooks
 * in the same order on each render.
 */
export default function CorvaneRoot({ navigation }: ScreenProps) {
  // Starts as false, so the normal page is rendered until the mark reports a first access.
  const [isNew, setNew] = useState(false);
  const adhesion = useAnswer(getAdhesion);
  const mine = useAnswer(getMyWallet);
  const hasAdhered = isYes(adhesion.data?.indicadorAdesao);
  // The void keeps the effect from returning a value, which React would take for a cleanup
  // function.
  useEffect(() => void firstAccess.once(() => setNew(true)), []);

  if (isNew) {
    const end = () => setNew(false);
    return (
      <TutorialScreen
        pages={PAGES}
        end={{ label: 'Conhecer as sugestões', onPress: end }}
        onClose={end}
        onLeave={navigation.goBack}
      />
    );
  }
  // The rows that call this are drawn inside Loaded for the adhesion query, so hasAdhered comes
  // from an answer by the time of a press.
  const open = (strategyCod: number) =>
    hasAdhered ? navigation.push(screenOf(strategyCod)) : navigation.push('AdhesionEntryScreen', { strategyCod });
  return (
    <ScreenContainer header="Ações com o Corvane">
      <Loaded query={adhesion}>
        {() => (
          <>
            <CardRows>
              {/* Also shown if loading has failed, because the next screen then explains the error. */}
              {hasAdhered && (mine.data?.carteira || mine.error) && (
                <NavigationLine
                  label="Minha carteira"
                  description="Valor, ordens e venda"
                  prefixIconProps={{ name: 'coins' }}
                  onPress={() => navigation.push('MyWalletScreen')}
                />
              )}
            </CardRows>
            <CardRows title="Estratégias">
              {STRATEGIES.map(({ strategyCod, icon, ...texts }) => (
                <NavigationLine key={strategyCod} {...texts} prefixIconProps={{ name: icon }} onPress={() => open(strategyCod)} />
              ))}
            </CardRows>
            <Note>{INVOLVED_RISK}</Note>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
