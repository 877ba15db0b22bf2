const decode = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** `place` is the path, or the host of a link like "korvelpro://login". A "+" in the query stays one. */
export const parseLink = (link: string) => {
  const [, host = '', path = '', query = ''] = link.match(/^[^:/?#]+:\/\/([^/?#]*)\/?([^?#]*)\??([^#]*)/) ?? []
  const entries = query.split('&').map((entry): [string, string] => {
    const [name = '', ...value] = entry.split('=')
    return [decode(name), decode(value.join('='))]
  })
  return { place: path.replace(/\/$/, '') || host, query: new Map(entries) }
}

/** Null for any other link. */
export const readSignInLink = (link: string) => {
  const { place, query } = parseLink(link)
  const token = query.get('token')
  if (place !== 'login' || !token) return null
  return { token, refreshToken: query.get('refresh') ?? null, env: query.get('env') ?? null }
}
