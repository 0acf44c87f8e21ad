import { type Scenes, screensFor } from '@/core/bundles';

const { EmployeesOnly } = screensFor('everybody', { EmployeesOnly: () => import('./EmployeesOnly') });

/** Restricts screens to the bank's employees. Each screen also gets the `employee`. */
export function forEmployees<Table extends Scenes>(scenes: Table): Table {
  const guarded = Object.entries(scenes).map(([name, scene]) => [
    name,
    {
      ...scene,
      screen: (props: object) => <EmployeesOnly.screen {...props} scene={scene} />,
      load: async () => void (await Promise.all([EmployeesOnly.load?.(), scene.load?.()])),
    },
  ]);
  return Object.fromEntries(guarded) as Table;
}
