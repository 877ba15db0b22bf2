const { mkdirSync, writeFileSync } = require('node:fs')
const { join } = require('node:path')
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins')

const domains = ['root', 'file', 'database', 'sharedpref', 'external']
const everything = [...domains, ...domains.slice(0, 4).map((domain) => `device_${domain}`)]
  .map((domain) => `    <exclude domain="${domain}" path="."/>`)
  .join('\n')
const rules = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${everything}
  </cloud-backup>
  <device-transfer>
${everything}
  </device-transfer>
</data-extraction-rules>
`

const writeRules = (config) =>
  withDangerousMod(config, [
    'android',
    (step) => {
      const folder = join(step.modRequest.platformProjectRoot, 'app/src/main/res/xml')
      mkdirSync(folder, { recursive: true })
      writeFileSync(join(folder, 'data_extraction_rules.xml'), rules)
      return step
    },
  ])

/** Since Android 12, `allowBackup: false` no longer keeps an app's data from being copied to a new phone. */
module.exports = (config) =>
  withAndroidManifest(writeRules(config), (step) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(step.modResults)
    application.$['android:dataExtractionRules'] = '@xml/data_extraction_rules'
    return step
  })
