import type { ComponentType } from 'react';

type Load = () => Promise<{ default: ComponentType }>;

// The page of a component is the file `Name.gallery.tsx` next to it.
const files = import.meta.glob<{ default: ComponentType }>('/src/**/*.gallery.tsx');

export interface Page {
  name: string;
  /** The kit's folder. */
  group: string;
  load: Load;
}

export const pages: Page[] = Object.entries(files)
  .map(([path, load]) => {
    const [, group, name] = /^\/src\/([^/]+)\/.*?([^/]+)\.gallery\.tsx$/.exec(path) ?? [];
    return { name, group, load };
  })
  .sort((a, b) => a.group.localeCompare(b.group) || a.name.localeCompare(b.name));
