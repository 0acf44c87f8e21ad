/*
 * Shows a short introduction to a product and then starts the application. One component serves
 * several routes: the route name picks the pages and also decides what the last button does.
 * Closing takes the applicant back to the screen they came from.
 */
import type { ScreenProps } from '@/core/navigation';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { run } from '@/journeys/task/run';
import { useOwnClient } from '../core/client';
import { ParameterConstants } from '../core/codes';
import { OnboardingJobManager } from '../core/OnboardingJobManager';

/**
 * The last page of each introduction, so a change here appears in all of them.
 */
const ready = {
  illustration: 'celular_adesao',
  text: 'Tenha um documento à mão',
  description: 'Vamos pedir fotos do RG ou da CNH e uma selfie. Se precisar parar, você continua depois.',
};

/** The pages of each introduction, by its route. */
const PAGES: Record<string, { illustration: string; text: string; description: string }[]> = {
  DigitalAccountPresentation: [
    {
      illustration: 'OnboardingPIX_05',
      text: 'Sua conta, no seu celular',
      description: 'Pix, pagamentos e cartão, sem ir à agência.',
    },
    ready,
  ],
  CreditCardPresentation: [
    { illustration: 'cartaocreditopf-promo1', text: 'Conta e cartão de uma vez', description: 'Um só pedido, uma só análise.' },
    {
      illustration: 'cartaocreditopf-promo3',
      text: 'Use antes de o cartão chegar',
      description: 'O cartão virtual serve para comprar na internet.',
    },
    ready,
  ],
  GenericCarouselPresentation: [
    {
      illustration: 'cdpf-promo3',
      text: 'Feita para a sua fase',
      description: 'Conta e cartão com condições para quem está começando.',
    },
    ready,
  ],
  InitialStatementsPresentation: [
    { illustration: 'money', text: 'Uma conta simples', description: 'Receba, pague e faça Pix com a Conta Simplara.' },
    ready,
  ],
};

/**
 * Introduction to a product. The simplified account shows it before there is a request, other products before their first task.
 */
export default function Presentation({ navigation, route: { name } }: ScreenProps) {
  useOwnClient();

  function onSubmit() {
    // Moving to the next task needs a request with tasks. The simplified account has none yet, so
    // it goes to its statements and carries its product code in the route parameters.
    if (name !== 'InitialStatementsPresentation') return void run(() => OnboardingJobManager.navigateToNextScreen(navigation));
    // Replacing takes the introduction off the stack, so going back from the statements doesn't
    // return to it.
    navigation.replace('InitialStatementsOnboarding', { productSelected: ParameterConstants.SIMPLARA_ACCOUNTL_PRODUCT_CODE });
  }
  const end = { label: 'Começar', onPress: onSubmit };
  // There are no default pages, so a new route that uses this screen needs its own entry in PAGES.
  return <TutorialScreen pages={PAGES[name]} end={end} onClose={() => navigation.pop()} />;
}
