/** A drawing in one colour, as the text of an SVG document. */
export const draw = (size: string, path: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size}"><path fill-rule="evenodd" d="${path}"/></svg>`
