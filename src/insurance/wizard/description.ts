// What the insurer sends of a wizard. Records are told apart by their `id`, each within the one that holds it.

export interface WizardItem {
  id?: string;
  title: string;
  /** Empty: the title is the value too. */
  value?: string;
  description?: string;
}

export interface WizardRoute {
  type: 'navigation' | 'closeModule';
  /** The screen that follows. */
  screenId?: string;
  /** Whoever reaches that screen again finds it as the first time, without what came since. */
  goBackTypes?: 'basedRoute';
  /** Tells the insurer what was answered so far, or has the customer sign all of it. */
  sends?: 'stage' | 'order';
}

export interface WizardComponent {
  id: string;
  /** A key of `components.tsx`. */
  type: string;
  title?: string;
  subtitle?: string;
  description?: string;
  value?: string | number | boolean | string[];
  required?: boolean;
  disabled?: boolean;
  items?: WizardItem[];
  /** An expression over the wizard's values. Its result is the value. */
  evalValue?: string;
  /** An expression that a press runs. */
  evalOnPressExp?: string;
  enabledChevron?: boolean;
  useIdSimpleItem?: boolean;
  /** Further properties of the control. */
  props?: Record<string, any>;
  route?: WizardRoute;
}

export interface WizardScreen {
  id: string;
  title?: string;
  /** It asks one thing, above the choices, which then need no label of their own. */
  type?: 'single';
  components: WizardComponent[];
  /** Later answers of the insurer go into its components. */
  confirmMergeComponents?: boolean;
}

export interface Questionnaire {
  id: string;
  screens: WizardScreen[];
}

/** The insurer's answer to a step. */
export interface WizardUpdate {
  questionnaires?: Questionnaire[];
  /** New items for the one component that `path` names: "questionnaire/screen/component". */
  items?: WizardItem[];
  path?: string;
  message?: string;
}
