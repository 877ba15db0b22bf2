type Channels = [red: number, green: number, blue: number]

const hexColor = /^#([0-9a-f]{3}|[0-9a-f]{6})(?:[0-9a-f]{2})?$/i

const parse = (color: string): Channels | null => {
  const digits = hexColor.exec(color.trim())?.[1]
  if (!digits) return null
  const pairs = digits.length === 3 ? [...digits].map((digit) => digit + digit) : (digits.match(/../g) as string[])
  return pairs.map((pair) => Number.parseInt(pair, 16)) as Channels
}

const toHex = (value: number) => Math.round(value).toString(16).padStart(2, '0')

const mix = (color: string, target: number, amount: number) => {
  const channels = parse(color)
  return channels ? `#${channels.map((value) => toHex(value + (target - value) * amount)).join('')}` : color
}

export const lighten = (color: string, amount: number) => mix(color, 255, amount)
export const darken = (color: string, amount: number) => mix(color, 0, amount)

export const withAlpha = (color: string, alpha: number) => {
  const channels = parse(color)
  return channels ? `#${channels.map(toHex).join('')}${toHex(alpha * 255)}` : color
}

const getLuminance = (channels: Channels) => {
  const [red, green, blue] = channels.map((value) => {
    const share = value / 255
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** From 1 (same colour) to 21 (black and white), as WCAG 2 defines it; 1 as well when a colour can't be read. */
export const getContrastRatio = (first: string, second: string) => {
  const colors = [parse(first), parse(second)]
  if (!colors[0] || !colors[1]) return 1
  const [dark, light] = [getLuminance(colors[0]), getLuminance(colors[1])].sort((a, b) => a - b)
  return (light + 0.05) / (dark + 0.05)
}

/** White text needs this contrast; where it falls short, black has more. */
const readableContrast = 4.5

/** The text colour for a background: white where it reaches the contrast, else black. */
export const getContrastColor = (background: string, minimumContrast = readableContrast) =>
  getContrastRatio('#ffffff', background) >= minimumContrast ? '#ffffff' : '#000000'
