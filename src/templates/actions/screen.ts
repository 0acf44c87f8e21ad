import { createContext, useContext } from 'react';
import type { Navigation, TemplateJourney } from '@/core/records';
import type { Action, Configuration, Parameters, Params } from '../description/configuration';
import { isNamed } from '../description/reading';
import type { journeyStack } from './stack';

/** Data that the customer adds to an action. */
export interface Entries {
  values?: Params;
  /** Secrets and files. They are sent with this request only. */
  once?: Params;
  /** The label of the pressed button. */
  title?: string;
  /** The action needs the customer's password. */
  isSigned?: boolean;
}

/** The part of the screen that templates can use. */
export interface ActionPerformer {
  executeAction(action?: Action, entries?: Entries): Promise<void>;
  navigateToEmbedded(name: string, parameters: Parameters): void;
  /**
   * Loads the screen's description again. If that fails, it rejects. Otherwise `parameters` are kept for later requests,
   * but `once` aren't.
   */
  refreshScreen(parameters?: Params, once?: Params): Promise<void>;
  getNavigation(): Navigation;
  getOstrelParams(): TemplateJourney;
  getPlace(): string;
}

/** The part of the screen that actions can use. */
export interface Screen extends ActionPerformer, ReturnType<typeof journeyStack> {
  /** Parameters of the current description. */
  getParameters(): Parameters;
  getPreviousScreen(): { configName?: string; templateName?: string };
  /**
   * Runs a description that only contains an action, and passes all others to `show`. Does nothing if the customer has left the
   * screen.
   */
  resolve(configuration: Configuration, show: (drawn: Configuration) => void): Promise<void>;
  /** Makes the screen below run its `callbackActions`. */
  callBack(): void;
}

export const PerformerContext = createContext<ActionPerformer | null>(null);
export const usePerformer = () => useContext(PerformerContext) as ActionPerformer;

export const ParametersContext = createContext<Parameters>({});
export const useParameters = () => useContext(ParametersContext);

/** Returns a press handler for an action. Undefined if the action has no name, so that nothing looks clickable. */
export function useBindAction() {
  const performer = usePerformer();
  return (action?: Action, values?: Params) =>
    isNamed(action) ? () => void performer.executeAction(action, { values }) : undefined;
}
