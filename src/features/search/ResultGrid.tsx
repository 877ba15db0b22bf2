import { Children, isValidElement, type ReactNode } from 'react'
import { Grid } from '#/ui/components/Grid'

const spacing = 8

/** One row below the other on a phone, two side by side on a tablet. */
export const ResultGrid = ({ children }: { children: ReactNode }) => (
  <Grid container spacing={spacing}>
    {Children.map(children, (child) => (
      <Grid item xs={12} lg={6} key={isValidElement(child) ? child.key : undefined}>
        {child}
      </Grid>
    ))}
  </Grid>
)
