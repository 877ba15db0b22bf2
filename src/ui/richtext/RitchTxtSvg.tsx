/*
 * Looks up a sticker by its id and draws it, or draws nothing if no list has that id.
 */
import { useParseContext } from '#/session/ParseContext'
import { DEFAULT_RITCH_TXT_SVGS } from '#/session/remoteConfiguration/ritchTextSvgs'
import { SvgIcon } from '#/ui/components/SvgIcon'

const defaultSize = 18

type Props = { svgId?: string | null; color?: string; size?: number }

/** A sticker. The remote configuration may have another drawing for it. */
export const RitchTxtSvg = ({ svgId, color, size }: Props) => {
  const { ritchTextSvgs } = useParseContext()
  // The configured stickers come first, and find stops at the first match, so they win over a
  // default with the same id.
  const sticker = [...ritchTextSvgs, ...DEFAULT_RITCH_TXT_SVGS].find(({ id }) => id === svgId)
  return sticker ? <SvgIcon xml={sticker.svg} size={size || defaultSize} color={color} /> : null
}
