/*
 * Reports to the shell when a named trace starts and stops.
 */
import { sendReport } from '@/core/shell/report';

const performance = {
  startTrace: (name: string) => sendReport('startTrace', name),
  stopTrace: (name: string) => sendReport('stopTrace', name),
};

export const KovPerformance = { getInstance: () => performance };
