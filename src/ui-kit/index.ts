// Every component by its own name, so that a bundle carries only what it draws.
export * from './basics';
export * from './choice';
export * from './form';
export * from './header';
export * from './overlays';
export * from './row';
export * from './theme';
