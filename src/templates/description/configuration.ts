// The format of the template server's answers. It isn't guaranteed, so everything has to be checked when it is used.

export type Params = Record<string, any>;

export interface Action {
  /** A name in `actions/actions.ts`. */
  name?: string;
  params?: Params;
  analytics?: { eventIdentifier?: string; serviceName?: string; actionLabel?: string; params?: object };
}

/** An element of a list or form. Its `type` decides how it is drawn and which other members it has. */
export interface Item extends Params {
  type?: string;
  /** The parameter that contains the item's value in requests. */
  name?: string;
}

export interface FooterButton {
  title?: string;
  action?: Action;
  /** Validates the form and sends its values. By default true for the main button and the password button. */
  submitsForm?: boolean;
  /** Disabled until the footer's checkbox is ticked. By default true for buttons that submit the form. */
  requiresConfirmation?: boolean;
}

export interface Line {
  label: string;
  value: string;
}

export interface FooterParams {
  mainButton?: FooterButton;
  secondaryButton?: FooterButton;
  tertiaryButton?: FooterButton;
  passwordButton?: FooterButton;
  /** One of the four elements below, with its kind in `type`. */
  type?: Item;
  confirmationCheckbox?: { label?: string; name?: string; linkLabel?: string; action?: Action };
  feedbackLikeDislike?: { title?: string; name?: string; action?: Action };
  stickyFooter?: Partial<Line> & { stickyFooterType?: string; isStickyFooterEnabled?: boolean | string };
  multilineFooter?: { lines?: Line[] };
}

export interface Parameters {
  /** The template's name. */
  name?: string;
  headerParams?: {
    title?: string;
    canGoBack?: boolean;
    rightButtons?: { icon: string; accessibilityLabel?: string; action?: Action; badgeProps?: Params }[];
  };
  screenParams?: {
    style?: string;
    title?: string;
    description?: string;
    hint?: string;
    stepper?: { steps?: { title: string }[]; currentStep?: number; compact?: boolean; compactShowDefaultTitle?: boolean };
    inlineMessage?: Params;
    /** Content for the action "openBottomSheet", by key. */
    bottomSheets?: Record<string, { icon?: string; title?: string; text?: string; buttonTitle?: string }>;
    /** Key of a sheet that opens automatically, once per account. */
    overlay?: string;
  };
  templateParams?: Params;
  footerParams?: FooterParams;
  /** Actions that the next screen can start with its action "callback". */
  callbackActions?: Action[];
  performAction?: { action?: Action };
}

/** The description of one screen of a journey. */
export interface Configuration {
  id?: string;
  configName?: string;
  parameters?: Parameters;
}

export const LOADING_TYPES = { PREDEFINED_SCREEN: 'PREDEFINED_SCREEN', SERVER_SCREEN: 'SERVER_SCREEN' } as const;
export const CALENDAR_KIND = { CALENDAR: 'calendar', MONTH: 'month', YEAR: 'year' } as const;
export const ERROR_MESSAGE = { ACCEPTANCE_REQUIRED: 'É necessário aceitar para avançar.' };
export const DEFAULT_LANGUAGE = 'pt-BR';

export interface TemplateProps {
  /** The `templateParams` of the description. */
  params: Params;
}
