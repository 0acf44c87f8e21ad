import { readRecord } from '@/core/publisher';
import type { Field, MonitoredElement } from '../session/catalogue';
import type { PropertyRule } from './compare';

/** What a component reports, and to which service. */
export interface Report {
  service: string;
  operation: string;
  /** The handler that triggers the report. The default is `onPress`. */
  event?: string;
  conditions?: PropertyRule[];
  fields?: Field[];
  /** Properties to send along. With `args`, the property is a list and the handler's argument is the position in it. */
  props?: { prop: string; name?: string; args?: boolean }[];
  directEvent?: { params?: { name?: string; value?: unknown } };
  addBundle?: boolean;
}

export interface Rule extends Report {
  /** "" means every bundle. */
  targetBundle: string;
  /** "" means every screen of the bundle. */
  targetScreen: string;
  targetComponent: string;
  maximumCalls?: number | string;
  maximumCallID?: string;
}

/** The selector of elements that contain rules. */
export const MONIT_MOBILE = 'monitMobile';

/** The service's name for everything that can be pressed. */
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

/** Elements that can't be parsed are skipped. */
export const rulesIn = (elms: MonitoredElement[]): Rule[] =>
  elms
    .filter(({ ElmSelector }) => ElmSelector === MONIT_MOBILE)
    .map(({ ElmEventValue }) => readRecord<Rule[]>(ElmEventValue))
    .flatMap((rules) => (Array.isArray(rules) ? rules.filter((rule) => rule?.targetComponent) : []));

const keyOf = (bundle: string, screen: string, component: string) => JSON.stringify([bundle, screen, component]);

/** Rules sorted by place, so that a press only has to check the relevant ones. */
export class RuleBook {
  private readonly filed = new Map<string, Rule[]>();

  constructor(rules: Rule[]) {
    for (const rule of rules) {
      const key = keyOf(rule.targetBundle, rule.targetScreen, rule.targetComponent);
      this.filed.set(key, [...(this.filed.get(key) ?? []), rule]);
    }
  }

  /**
   * The rules for the bundle, for the screen and for everywhere. If the bundle or the screen is empty, some are returned twice.
   */
  getRules(component: string, bundle = '', screen = ''): Rule[] {
    const keys = [keyOf(bundle, '', component), keyOf(bundle, screen, component), keyOf('', '', component)];
    return keys.flatMap((key) => this.filed.get(key) ?? []);
  }
}
