// The format of a wizard's description. Ids are only unique within the parent.

export interface WizardItem {
  id?: string;
  title: string;
  /** Defaults to the title. */
  value?: string;
  description?: string;
}

export interface WizardRoute {
  type: 'navigation' | 'closeModule';
  /** The next screen. */
  screenId?: string;
  /** If the customer reaches that screen again, everything visited since the first time is forgotten. */
  goBackTypes?: 'basedRoute';
  /** 'stage' sends the answers so far to the insurer, 'order' lets the customer sign everything. */
  sends?: 'stage' | 'order';
}

export interface WizardComponent {
  id: string;
  /** One of the keys in `components.tsx`. */
  type: string;
  title?: string;
  subtitle?: string;
  description?: string;
  value?: string | number | boolean | string[];
  required?: boolean;
  disabled?: boolean;
  items?: WizardItem[];
  /** An expression that calculates the component's value from the others. */
  evalValue?: string;
  /** An expression that runs when the component is pressed. */
  evalOnPressExp?: string;
  enabledChevron?: boolean;
  useIdSimpleItem?: boolean;
  /** More properties of the control, for example `maxLength`. They take precedence over what the component says itself. */
  props?: Record<string, any>;
  route?: WizardRoute;
}

export interface WizardScreen {
  id: string;
  title?: string;
  /** The screen asks a single question, so its choices don't need a label of their own. */
  type?: 'single';
  components: WizardComponent[];
  /** Later answers by the insurer can change this screen's components. */
  confirmMergeComponents?: boolean;
}

export interface Questionnaire {
  id: string;
  screens: WizardScreen[];
}

/** A questionnaire as the insurer sends it. One may be without questions, and a screen may only have a title. */
export interface WireQuestionnaire {
  id: string;
  screens?: (Omit<WizardScreen, 'components'> & { components?: WizardComponent[] })[];
}

export const readQuestionnaire = ({ id, screens = [] }: WireQuestionnaire): Questionnaire => ({
  id,
  screens: screens.map(({ components = [], ...screen }) => ({ ...screen, components })),
});

/** The insurer's answer to a step. */
export interface WizardUpdate {
  questionnaires?: Questionnaire[];
  /** New items for a single component. `path` is "questionnaire/screen/component". */
  items?: WizardItem[];
  path?: string;
  message?: string;
}
