import { join } from 'node:path'

export const pages = join(import.meta.dirname, 'pages')

/** The script of a page that the app shows and talks with. */
export const bundlePage = async (name: string) => {
  const { build } = await import('vite')
  const bundles = await build({
    configFile: false,
    mode: 'development',
    logLevel: 'error',
    resolve: { tsconfigPaths: true },
    build: { write: false, lib: { entry: join(pages, `${name}.ts`), formats: ['es'], fileName: name } },
  })
  const [bundle] = Array.isArray(bundles) ? bundles : []
  return bundle.output[0].code
}
