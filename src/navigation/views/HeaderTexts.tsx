import { Typography } from '#/ui/components/Typography'

/** The system's header doesn't grow with the letters. */
const largestFontScale = 1.2

type Props = { title?: string | null; subtitle?: string | null }

/** The two lines of a screen's header. */
export const HeaderTexts = ({ title, subtitle }: Props) => (
  <>
    <Typography bold fontSize="lg" numberOfLines={1} maxFontSizeMultiplier={largestFontScale} role="heading">
      {title}
    </Typography>
    {subtitle ? (
      <Typography sub numberOfLines={1} maxFontSizeMultiplier={largestFontScale}>
        {subtitle}
      </Typography>
    ) : null}
  </>
)
