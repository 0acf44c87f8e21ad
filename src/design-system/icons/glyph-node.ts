/** The SVG elements of a drawing with their attributes. The drawing area is 24 by 24. */
export type GlyphNode = [element: string, attributes: Record<string, string | number | undefined>][];
