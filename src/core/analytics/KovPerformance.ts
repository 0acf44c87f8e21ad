import { send } from '@/core/shell/report';

const performance = {
  startTrace: (name: string) => send('startTrace', name),
  stopTrace: (name: string) => send('stopTrace', name),
};

export const KovPerformance = { getInstance: () => performance };
