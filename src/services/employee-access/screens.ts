import type { ComponentType } from 'react';
import { screens } from '@/core/bundles';

type ScreenFile = () => Promise<{ default: ComponentType<any> }>;

/** A table of screens that only the bank's employees get to see. Each also gets the `employee`. */
export function employeeScreens<Name extends string>(files: Record<Name, ScreenFile>) {
  const guarded = Object.entries<ScreenFile>(files).map(([name, file]) => [
    name,
    async () => {
      const [{ default: Screen }, { forEmployees }] = await Promise.all([file(), import('./EmployeesOnly')]);
      return { default: forEmployees(Screen) };
    },
  ]);
  return screens<Name>(Object.fromEntries(guarded));
}
