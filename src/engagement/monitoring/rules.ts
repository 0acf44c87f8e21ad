import { readRecord } from '../session';
import type { Field, MonitoredElement } from '../session/catalogue';
import type { PropertyRule } from './compare';

/** What a component reports, and to whom. */
export interface Report {
  service: string;
  operation: string;
  /** The handler whose call is reported. By default `onPress`. */
  event?: string;
  conditions?: PropertyRule[];
  fields?: Field[];
  /** Properties that go along. With `args` it is the property's member at the handler's argument. */
  props?: { prop: string; name?: string; args?: boolean }[];
  directEvent?: { params?: { name?: string; value?: unknown } };
  addBundle?: boolean;
}

export interface Rule extends Report {
  /** "" for every bundle. */
  targetBundle: string;
  /** "" for every screen of the bundle. */
  targetScreen: string;
  targetComponent: string;
  maximumCalls?: number | string | null;
  maximumCallID?: string;
}

/** The selector of the elements that carry rules. */
export const MONIT_MOBILE = 'monitMobile';

/** Everything pressable of the kits goes by this name. */
export const PRESSABLE = 'KovTouchable';
export const ANSWER_BUTTON = 'MirvoButton';

export const DEFAULT_RULES: Rule[] = [
  {
    targetBundle: '',
    targetScreen: '',
    targetComponent: ANSWER_BUTTON,
    service: 'monitor',
    operation: 'send',
    props: [{ prop: 'label', name: 'respostaInteracao' }],
    addBundle: true,
  },
];

/** An element that can't be read is skipped. */
export const rulesIn = (elms: MonitoredElement[]): Rule[] =>
  elms
    .filter(({ ElmSelector }) => ElmSelector === MONIT_MOBILE)
    .map(({ ElmEventValue }) => readRecord<Rule[]>(ElmEventValue))
    .flatMap((rules) => (Array.isArray(rules) ? rules.filter((rule) => rule?.targetComponent) : []));

const keyOf = (bundle: string, screen: string, component: string) => JSON.stringify([bundle, screen, component]);

/** Rules by the place that they are for, so that a press looks at no others. */
export class RuleBook {
  private readonly filed = new Map<string, Rule[]>();

  constructor(rules: Rule[]) {
    for (const rule of rules) {
      const key = keyOf(rule.targetBundle, rule.targetScreen, rule.targetComponent);
      this.filed.set(key, [...(this.filed.get(key) ?? []), rule]);
    }
  }

  /** Those of the bundle, of the screen, and of everywhere. Without a bundle or a screen some come twice. */
  getRules(component: string, bundle = '', screen = ''): Rule[] {
    const keys = [keyOf(bundle, '', component), keyOf(bundle, screen, component), keyOf('', '', component)];
    return keys.flatMap((key) => this.filed.get(key) ?? []);
  }
}
