/**
 * Picks the colours above and below a screen from the theme's backgrounds. At the top paper
 * outranks `statusColor`, while at the bottom `navigationColor` outranks paper. Without these
 * wishes the other two flags decide.
 */
type Backgrounds = { default: string; paper: string; navigation: string }

type Wishes = {
  haveNoHeader?: boolean
  statusColor?: string
  havePaperTop?: boolean
  haveNavigationBottom?: boolean
  havePaperBottom?: boolean
  navigationColor?: string
}

/** The colours of the system bars above and below a screen. */
export const chooseBarColors = (background: Backgrounds, wishes: Wishes) => {
  const top = wishes.haveNoHeader ? background.default : background.navigation
  const bottom = wishes.haveNavigationBottom ? background.navigation : background.default
  return {
    top: wishes.havePaperTop ? background.paper : (wishes.statusColor ?? top),
    bottom: wishes.navigationColor ?? (wishes.havePaperBottom ? background.paper : bottom),
  }
}
