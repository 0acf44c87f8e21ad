/*
 * Turns activities in the app into reports for the service. Screens, titles and clicks are matched
 * with the elements that the service sent, and handlers of components with its rules. Until the
 * elements arrive, the first kind isn't reported, but the current screen and title are remembered
 * and reported once they do. Both kinds also depend on `isMonitored`, which is checked at each
 * event because the session's parameters can change. The bundle's name is reported apart from
 * these, on connecting and on each change.
 */
import { frontBundle } from '@/core/bundles';
import { FeatureFlag } from '@/core/features';
import type { Activity } from '@/core/ports';
import { KovRNSettings } from '@/core/shell';
import { redact } from '@/core/shell/redact';
import { isYes } from '@/core/text';
import { type EngagementSession, HANDLED, perSession, SENT } from '../session';
import type { MonitoredElement } from '../session/catalogue';
import { isMonitored } from './audience';
import { startClocks } from './clocks';
import { checkPropertyRules } from './compare';
import { readableOf, sendEventInteraction } from './component-report';
import { addNavigation, MIRVO_EVENTS_NAMES, reportsOf } from './elements';
import { DEFAULT_RULES, PRESSABLE, type Report, type Rule, RuleBook, rulesIn } from './rules';

const HOME_TITLE = 'Página Inicial';

/** Reports what the customer does in the app, as far as the service has asked for it. */
class Monitor {
  private elementsToMonit?: MonitoredElement[];
  /**
   * Component events can arrive before the service has sent its rules, so the book starts with the
   * defaults, if they are enabled.
   */
  private currentRules = bookOf([]);
  /**
   * Kept when new rules arrive, so sending a rule again doesn't renew its calls. Rules without an
   * id share one count.
   */
  private readonly callsLeft = new Map<string, number>();
  private screenName?: string;
  private title?: string;
  private userTimeNavigate = Date.now();

  constructor(private readonly session: EngagementSession) {
    session.params.bundleName = frontBundle()?.name;
    session.attempt(async () => {
      session.params.appVersion = await KovRNSettings.getAppVersion();
    });
    // Passed as a function because the time changes with each screen and title.
    startClocks(session, () => this.userTimeNavigate);
    // An answer that isn't a list is treated as an empty one. It still counts as the first answer
    // and brings the default rules back, if they are enabled.
    session.on(HANDLED.elements, ({ elms }) => this.takeElements(Array.isArray(elms) ? elms.filter(Boolean) : []));
    // The constructor sets the bundle's name without reporting it, so the service learns it here.
    session.onConnection((connected) => connected && this.reportBundle());
  }

  notice({ kind, name, label, props }: Activity): void {
    // Closing a bundle isn't an event of its own, but the screen that reappears is.
    this.updateBundleName(kind === 'bundle' ? name : frontBundle()?.name);
    // The same screen announced twice is one visit: it isn't reported again and its time keeps
    // running.
    if (kind === 'screen' && name && name !== this.screenName) {
      this.screenName = name;
      this.userTimeNavigate = Date.now();
      this.monitEvents(MIRVO_EVENTS_NAMES.SCREEN, name);
    }
    if (kind === 'title') this.noticeTitle(name, label);
    if (kind === 'click' && label) {
      // Extended before the report, so the path sent with a click already includes that click.
      this.session.params.navigationPath = addNavigation(this.session.params.navigationPath, label);
      this.monitEvents(MIRVO_EVENTS_NAMES.CLICK, label);
      this.componentEvent(PRESSABLE, 'onPress', { ...props, label });
    }
  }

  /**
   * Called when a handler of a monitored component runs. `own` is a report that the component always makes, without a rule from
   * the service.
   */
  componentEvent(component: string, event: string, props: Record<string, unknown>, argument?: unknown, own?: Report): void {
    if (!this.session.connected || !isMonitored(this.session)) return;
    const readable = readableOf(props);
    const rules = this.currentRules.getRules(component, this.session.params.bundleName, this.screenName);
    for (const rule of own ? [own, ...rules] : rules) {
      this.session.attempt(() => {
        const applies = (rule.event ?? 'onPress') === event && checkPropertyRules(rule.conditions, readable);
        // The limit is checked last because checking it uses up a call. A rule that doesn't apply
        // must not lose one.
        if (applies && this.checkMaximumCall(rule)) sendEventInteraction(this.session, rule, readable, argument);
      });
    }
  }

  /**
   * With a limit of "2", the first call finds 2 and leaves 1, the second leaves 0 and the third is
   * refused. A limit that isn't a number gives NaN, which is never above 0, so that rule reports
   * nothing. Once an id has a count, a different limit under the same id is ignored.
   */
  private checkMaximumCall({ maximumCalls, maximumCallID = '' }: Partial<Rule>): boolean {
    if (maximumCalls === undefined) return true;
    const left = this.callsLeft.get(maximumCallID) ?? Number.parseInt(String(maximumCalls), 10);
    if (left > 0) this.callsLeft.set(maximumCallID, left - 1);
    return left > 0;
  }

  private takeElements(elms: MonitoredElement[]) {
    // Only the first list makes up for what was missed. Later ones would otherwise report the same
    // screen again.
    const isFirst = !this.elementsToMonit;
    this.elementsToMonit = elms;
    this.currentRules = bookOf(rulesIn(elms));
    // The customer was already on a screen when the service asked.
    if (isFirst && this.screenName) this.monitEvents(MIRVO_EVENTS_NAMES.SCREEN, this.screenName);
    if (isFirst && this.title) this.monitEvents(MIRVO_EVENTS_NAMES.SCREEN_TITLE, this.title);
  }

  /** The home's title is the customer's name. It isn't sent to the service. */
  private noticeTitle(title?: string, label?: string) {
    if (label === HOME_TITLE && title) this.session.params.currentClient = { nickname: title };
    // Other screens are reported by their title, or by the label if the title is empty.
    const reported = label === HOME_TITLE ? label : title || label;
    if (!reported) return;
    this.title = reported;
    this.userTimeNavigate = Date.now();
    this.monitEvents(MIRVO_EVENTS_NAMES.SCREEN_TITLE, reported);
  }

  private monitEvents(event: string, value: string) {
    if (!this.elementsToMonit || !isMonitored(this.session)) return;
    const { navigationPath, bundleName, appVersion } = this.session.params;
    const facts = { navigationPath: navigationPath?.join('>'), bundleName, appVersion, screenName: this.screenName };
    for (const fields of reportsOf(this.elementsToMonit, event, redact(value), facts)) this.session.publishMonitoration(fields);
  }

  private updateBundleName(name?: string) {
    // Without a name, the last known bundle stays.
    if (!name || name === this.session.params.bundleName) return;
    this.session.params.bundleName = name;
    this.reportBundle();
  }

  private reportBundle() {
    const { bundleName } = this.session.params;
    if (bundleName) void this.session.pullTo(SENT.bundleState, [{ name: 'bundleName', value: bundleName }]);
  }
}

function bookOf(rules: Rule[]): RuleBook {
  // The defaults apply only if the service gave no rules at all; they aren't mixed with its own. A
  // feature without a value counts as on.
  const takesDefaults = rules.length === 0 && isYes(FeatureFlag.getFeatureValue('MIRVO_DEFAULT_RULES') ?? true);
  return new RuleBook(takesDefaults ? DEFAULT_RULES : rules);
}

export const monitorOf = perSession((session) => new Monitor(session));
