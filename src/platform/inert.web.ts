/**
 * Sets the DOM property `inert` through a ref. Each call makes a new ref function, so React runs
 * it again after a render and the view follows a changed `isInert`.
 */
export const getInertProps = (isInert: boolean) => ({
  ref: (view: unknown) => {
    if (view) (view as HTMLElement).inert = isInert
  },
})
