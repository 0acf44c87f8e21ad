/*
 * Shows the introductory pages of one finance screen and decides where the customer goes
 * afterwards. The route's `type` picks an entry of `pages`, whose tuples are turned into the
 * objects that `TutorialScreen` takes. Finishing the pages leaves through `leave`, while closing
 * them early may close the whole bundle instead.
 */
import { KovBundleNavigation } from '@/core/bundles';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import type { OnboardingType } from '../frame/useNotices';
import { type FinanceProps, leave } from '../shared/leave';

/**
 * The order matters, because the component destructures by position and all three parts are
 * strings, so a swap would still compile.
 */
type Page = [illustration: string, text: string, description: string];

const pages: Record<OnboardingType, Page[]> = {
  Extrato: [
    ['PortabilityHome_opb', 'Todos os seus bancos em um só extrato', 'Escolha no alto da tela quais bancos você quer ver.'],
    ['lupa', 'Deixe cada lançamento do seu jeito', 'Toque nele para mudar a categoria, renomear, dividir ou ocultar.'],
  ],
  Agenda: [
    ['calendario_adesao', 'Seu dinheiro dia a dia', 'Toque em um dia para ver o que entrou, o que saiu e o que vai vencer.'],
  ],
  FinancialPlannings: [
    ['money', 'Uma meta para cada categoria', 'Diga quanto quer gastar no mês e acompanhe quanto ainda resta.'],
  ],
  'Meus gastos': [
    ['lupa', 'Veja para onde vai seu dinheiro', 'Toque em uma categoria para chegar às subcategorias e aos lançamentos.'],
  ],
};

/** Introduction to one of the finance manager's screens, which is already open below. */
export default function OnboardingHandler({
  navigation,
  route,
}: FinanceProps<{ type: OnboardingType; closeBundleOnBack?: boolean }>) {
  // The last button uses this even when `closeBundleOnBack` is set; that flag only changes what
  // closing does.
  const end = () => leave(navigation);
  return (
    <TutorialScreen
      pages={pages[route.params.type ?? 'Extrato'].map(([illustration, text, description]) => ({
        illustration,
        text,
        description,
      }))}
      end={{ label: 'Começar', onPress: end }}
      onClose={route.params.closeBundleOnBack ? () => KovBundleNavigation.closeBundle() : end}
    />
  );
}
