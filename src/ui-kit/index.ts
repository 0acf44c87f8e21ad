// Everything is exported by name, so that a bundle only contains the components that it uses.
export * from './basics';
export * from './chart';
export * from './choice';
export * from './document';
export * from './form';
export * from './header';
export * from './list';
export * from './overlays';
export * from './picture';
export * from './row';
export * from './scanner';
export * from './small';
export * from './theme';
export * from './web';
