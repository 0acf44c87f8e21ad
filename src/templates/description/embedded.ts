import type { Configuration, Parameters } from './configuration';

export const defaultErrorConfiguration = (description = 'Por favor tente novamente mais tarde'): Configuration => ({
  id: 'defaultErrorConfiguration',
  parameters: {
    name: 'IntroVIZ',
    headerParams: { canGoBack: true },
    screenParams: { style: 'dlsdefault' },
    templateParams: {
      positive: false,
      icon: 'ui-warning',
      hint: 'ERRO NO APLICATIVO',
      isError: false,
      title: 'Ocorreu um problema no carregamento',
      description,
    },
    footerParams: {
      mainButton: { title: 'IR PARA A TELA INICIAL', action: { name: 'reset', params: { goToFirstScreen: false } } },
    },
  },
});

const doneConfiguration: Configuration = {
  parameters: {
    name: 'IntroVIZ',
    headerParams: { canGoBack: false },
    templateParams: { positive: true, title: 'Pronto', description: 'O banco confirmou o seu pedido.' },
  },
};

/** Shown if a description can't be. If the bank has carried out an order, that must not look like a failure. */
export const inItsPlace = (isResult?: boolean, message?: string) =>
  isResult ? doneConfiguration : defaultErrorConfiguration(message);

const calendarDateSelectionConfiguration = ({ templateParams, screenParams }: Parameters): Configuration => ({
  id: 'calendarDateSelectionConfiguration',
  parameters: {
    name: 'CalendarDateSelection',
    headerParams: { title: templateParams?.mode === 'twoDates' ? 'Escolha o período' : 'Escolha a data' },
    // Title, steps and sheets belong to the form, not to its calendar.
    screenParams: { style: screenParams?.style },
    templateParams,
    footerParams: { mainButton: { title: 'Confirmar', action: { name: 'back' } } },
  },
});

/** Screens that are described by the application itself. */
export const embeddedConfigurations: Record<string, (given: any) => Configuration> = {
  defaultErrorConfiguration,
  calendarDateSelectionConfiguration,
};
