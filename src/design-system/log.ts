import { CONSTS } from './theme/consts';

export interface Report {
  origin: string;
  description: string;
  extraInfos?: any;
  error?: any;
}

export interface LogEntry extends Report {
  type: 'warning' | 'error';
  timeStamp: number;
}

let receive: (entry: LogEntry) => void = () => {};

/** Sets the function that receives the components' log entries. It replaces the previous one. */
export function setLogCallback(receiver: (entry: LogEntry) => void) {
  receive = receiver;
}

export function onLog(entry: LogEntry) {
  receive(entry);
}

function report(type: LogEntry['type'], { origin, description, ...rest }: Report) {
  const entry = {
    ...rest,
    origin,
    type,
    description: `Origem do erro: ${origin}\n\n${description}`,
    timeStamp: Date.now(),
  };
  receive(entry);
  return entry;
}

/** For a component that was used incorrectly but still works. */
export function throwWarning(warning: Report) {
  report('warning', warning);
}

/** Only throws in development and tests, so that a wrong property never affects customers. */
export function throwError(error: Report) {
  const { description } = report('error', error);
  if (CONSTS.DEV_OR_TEST) throw new Error(`Utilização da biblioteca VIZ:\n\n${description}`);
}

export function reportDeprecation(component: string, message: string) {
  throwWarning({ origin: component, description: message });
}

export function checkRequiredProps(component: string, props: Record<string, unknown>) {
  for (const [name, value] of Object.entries(props)) {
    if (value === undefined || value === null) {
      throwError({ origin: component, description: `A prop "${name}" é obrigatória.` });
    }
  }
}
