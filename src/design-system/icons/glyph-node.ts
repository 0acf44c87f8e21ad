/** The shapes of a drawing on a field of 24 by 24: the name of each SVG element and its attributes. */
export type GlyphNode = [element: string, attributes: Record<string, string | number | undefined>][];
