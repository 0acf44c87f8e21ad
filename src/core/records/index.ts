// The shapes that all of the core speaks of. They stand at the bottom, so that nobody has to reach upwards for a type.
export * from './accounts';
export * from './targets';
