export * from './invoice';
export * from './purchase';
export * from './situation';
