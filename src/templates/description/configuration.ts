// What the template server sends. None of it is trusted to have the form that stands here.

export type Params = Record<string, any>;

export interface Action {
  /** One of `actions/actions.ts`. */
  name?: string;
  params?: Params;
  analytics?: { eventIdentifier?: string; serviceName?: string; actionLabel?: string; params?: object };
}

/** An element of a list or a form. Its `type` says what draws it and which further fields it has. */
export interface Item extends Params {
  type?: string;
  /** The parameter under which its value is sent. */
  name?: string;
}

export interface FooterButton {
  title?: string;
  action?: Action;
  /** Checks the screen's fields and sends their values. True of the main and the password button unless it says no. */
  submitsForm?: boolean;
  /** Waits for the footer's checkbox. Without a word, the buttons that submit do. */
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
  /** One of the four records below, with its kind as `type`. */
  type?: Item;
  confirmationCheckbox?: { label?: string; name?: string; linkLabel?: string; action?: Action };
  feedbackLikeDislike?: { title?: string; name?: string; action?: Action };
  stickyFooter?: Partial<Line> & { stickyFooterType?: string; isStickyFooterEnabled?: boolean | string };
  multilineFooter?: { lines?: Line[] };
}

export interface Parameters {
  /** Of the template. */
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
    /** What the action "openBottomSheet" shows, by its key. */
    bottomSheets?: Record<string, { icon?: string; title?: string; text?: string; buttonTitle?: string }>;
    /** The key of a sheet that opens by itself, once for each account. */
    overlay?: string;
  };
  templateParams?: Params;
  footerParams?: FooterParams;
  /** What the next screen may have this one do, by its action "callback". */
  callbackActions?: Action[];
  performAction?: { action?: Action };
}

/** One screen of a journey. */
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
  /** The description's `templateParams`. */
  params: Params;
}
