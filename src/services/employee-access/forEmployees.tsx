import { type Scenes, screensFor } from '@/core/bundles';
import { findEmployee } from './operations';

const { EmployeesOnly } = screensFor('everybody', { EmployeesOnly: () => import('./EmployeesOnly') });

/** Restricts screens to the bank's employees. Each screen also gets the `employee`, who is the one that has logged in. */
export function forEmployees<Table extends Scenes>(scenes: Table, find = findEmployee): Table {
  const guarded = Object.entries(scenes).map(([name, scene]) => [
    name,
    {
      ...scene,
      screen: (props: object) => <EmployeesOnly.screen {...props} scene={scene} find={find} />,
      load: async () => void (await Promise.all([EmployeesOnly.load?.(), scene.load?.()])),
    },
  ]);
  return Object.fromEntries(guarded) as Table;
}
