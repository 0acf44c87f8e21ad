/**
 * Gives each lucide icon that is imported by its .mjs path the type GlyphNode.
 */
declare module 'lucide/dist/esm/icons/*.mjs' {
  // Imported inline, because an import at the top level would turn this declaration into an
  // augmentation of an existing module.
  const node: import('./glyph-node').GlyphNode;
  export default node;
}
