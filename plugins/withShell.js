const { mkdirSync, readFileSync, writeFileSync } = require('node:fs')
const path = require('node:path')
const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withAndroidStyles,
  withAppDelegate,
  withDangerousMod,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
  withProjectBuildGradle,
} = require('expo/config-plugins')
const deployment = require('../settings/deployment.json')

/** Other apps that this one looks for or opens, by their links' schemes: Android hides those that aren't named. */
const otherPrograms = ['androidamap', 'bdapp', 'market', 'weixin', 'wxwork', 'alipay', 'alipays', 'tel']

/** Changes that the app draws by itself. For any other Android ends the screen and begins a new one, with empty forms. */
const ownChanges = [
  'navigation',
  'touchscreen',
  'locale',
  'layoutDirection',
  'fontScale',
  'fontWeightAdjustment',
  'density',
  'colorMode',
]

/**
 * The libraries' broadcast receivers, for notifications and positions, each with the one event that it needs. The libraries
 * would also have them run whenever the phone starts: stores forbid that to an app that the user has not opened.
 */
const receivers = {
  'expo.modules.notifications.service.NotificationsService': 'expo.modules.notifications.NOTIFICATION_EVENT',
  'expo.modules.taskManager.TaskBroadcastReceiver':
    'expo.modules.taskManager.TaskBroadcastReceiver.INTENT_ACTION',
}

/** Changes a file of the native template: each change is [what stands there once, what takes its place]. */
const change =
  (...changes) =>
  (mod) => {
    for (const [from, to] of changes) {
      const parts = mod.modResults.contents.split(from)
      if (parts.length !== 2) throw new Error(`The native template has changed: "${from}" is not in it once.`)
      mod.modResults.contents = parts.join(to)
    }
    return mod
  }

/** The scheme by which payment pages return, the links of the own domain, and the address of hot updates. */
function withDeployment(config) {
  const { host, pathname } = new URL(deployment.UNIVERSAL_LINK)
  config.scheme = [config.scheme, deployment.PAYMENT_SCHEME].flat()
  // Associated domains need a signing certificate, even in a simulator. A placeholder like "app.example" does without.
  if (!host.endsWith('.example')) config.ios = { ...config.ios, associatedDomains: [`applinks:${host}`] }
  config.android = {
    ...config.android,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host, pathPrefix: pathname }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  }
  if (deployment.HOT_UPDATE_URL) config.updates = { ...config.updates, url: deployment.HOT_UPDATE_URL }
  return config
}

/** The app's own native code, which lies beside this file. */
const read = (name) => readFileSync(require.resolve(`./${name}`), 'utf8')

/** Expo's template takes our classes, and the root component as it is registered: "vell". */
const withRoot = (config) =>
  withMainActivity(
    withAppDelegate(
      config,
      change(
        ['class AppDelegate: ExpoAppDelegate', 'class AppDelegate: ShellDelegate'],
        ['  // Linking API\n', '  var reactNativeFactoryModuleName: String { "vell" }\n\n  // Linking API\n'],
        ['class ReactNativeDelegate: ', `${read('ShellDelegate.swift')}\nclass ReactNativeDelegate: `],
      ),
    ),
    change(
      ['class MainActivity : ReactActivity', 'class MainActivity : ShellActivity'],
      ['super.onCreate(null)', 'super.onCreate(savedInstanceState)'],
      ['getMainComponentName(): String = "main"', 'getMainComponentName(): String = "vell"'],
      ['{})', '{ override fun getLaunchOptions() = channelOptions() })'],
    ),
  )

/** After this React Native can be set up. */
const start = '    loadReactNative(this)\n'

/** The app's own HTTP client takes the place of React Native's. */
const withClient = (config) => {
  const factory =
    'com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(ShellClient)'
  return withMainApplication(config, change([start, `${start}    ${factory}\n`]))
}

/**
 * Some phones, such as Xiaomi's, let the user choose another system font. React Native measures texts in Android's default
 * font and draws them in his, which may be wider, so the end is cut. Texts that name this font are measured in his, too.
 */
const withFont = (config) => {
  const font =
    'com.facebook.react.common.assets.ReactFontManager.getInstance()' +
    '.addCustomFont("System", android.graphics.Typeface.DEFAULT)'
  return withMainApplication(config, change([start, `${start}    ${font}\n`]))
}

/**
 * Our web view and text field replace the libraries' by having the same name. Of two web views React Native takes that of
 * the last package, of two text fields that of the first.
 */
const withViews = (config) =>
  withAppBuildGradle(
    withMainApplication(
      config,
      change([
        '          // add(MyReactNativePackage())\n',
        '          add(ShellWebView())\n          add(0, ShellFields())\n',
      ]),
    ),
    change(['dependencies {\n', 'dependencies {\n    implementation("androidx.webkit:webkit:1.14.0")\n']),
  )

const themeItems = [
  // Some phones would darken the app's light colours by themselves.
  { name: 'android:forceDarkAllowed', targetApi: '29' },
  // Android 15 breaks lines by how far letters are drawn, React Native measures their nominal widths: with some fonts tight
  // labels would lose the last letter (react-native 53286).
  { name: 'android:useBoundsForWidth', targetApi: '35' },
]

const withTheme = (config) =>
  withAndroidStyles(config, (mod) => {
    const parent = AndroidConfig.Styles.getAppThemeGroup()
    mod.modResults = themeItems.reduce(
      (xml, item) =>
        AndroidConfig.Styles.assignStylesValue(xml, { ...item, add: true, parent, value: 'false' }),
      mod.modResults,
    )
    return mod
  })

/** For a library that names no version of Android's NDK, the build would download a second one. */
const withOneNdk = (config) => {
  const last = 'apply plugin: "com.facebook.react.rootproject"'
  const setting = `subprojects { library ->
  library.plugins.withId("com.android.library") { library.android.ndkVersion = rootProject.ext.ndkVersion }
}
`
  return withProjectBuildGradle(config, change([last, setting + last]))
}

/** The template's 512 MB of metaspace may run out while a release is built. */
const withMemory = (config) =>
  withGradleProperties(config, (mod) => {
    const memory = ['org.gradle.jvmargs', '-Xmx4096m -XX:MaxMetaspaceSize=1536m']
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(mod.modResults, ...memory)
    return mod
  })

/**
 * Each repair's plan stays on the phone, with its photos' long addresses. After some hundred of them the six megabytes
 * that Android's storage is given would be full, and nothing could be kept there any more.
 */
const withStorage = (config) =>
  withGradleProperties(config, (mod) => {
    mod.modResults.push({ type: 'property', key: 'AsyncStorage_db_size_in_MB', value: '200' })
    return mod
  })

/** The template signs released packages with a key that everybody has. */
const withSigning = (config) =>
  withAppBuildGradle(
    config,
    change(
      [
        `    signingConfigs {
`,
        `    signingConfigs {
        release {
            if (project.hasProperty('RELEASE_STORE_FILE')) {
                storeFile file(RELEASE_STORE_FILE)
                storePassword RELEASE_STORE_PASSWORD
                keyAlias RELEASE_KEY_ALIAS
                keyPassword RELEASE_KEY_PASSWORD
            } else {
                // Unsigned, it would be built for minutes, and no phone would take it.
                gradle.taskGraph.whenReady {
                    if (it.hasTask(':app:preReleaseBuild')) throw new GradleException(
                        'A release needs your key: name it by RELEASE_STORE_FILE, RELEASE_STORE_PASSWORD, ' +
                        'RELEASE_KEY_ALIAS and RELEASE_KEY_PASSWORD in ~/.gradle/gradle.properties.')
                }
            }
        }
`,
      ],
      [
        `            // Caution! In production, you need to generate your own keystore file.
            // see https://reactnative.dev/docs/signed-apk-android.
            signingConfig signingConfigs.debug
`,
        `            signingConfig signingConfigs.release
`,
      ],
    ),
  )

/** `APP_CHANNEL=huawei npx expo prebuild` builds the package of that channel. */
const withManifest = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults)
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      application,
      'channel',
      process.env.APP_CHANNEL ?? '',
    )
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults)
    activity.$['android:configChanges'] += `|${ownChanges.join('|')}`
    application.receiver = Object.entries(receivers).map(([name, action]) => ({
      $: { 'android:name': name, 'android:exported': 'false', 'tools:node': 'replace' },
      'intent-filter': [{ action: [{ $: { 'android:name': action } }] }],
    }))
    // The template has a list already, and Android's build takes no second one.
    const [queries] = (manifest.queries ??= [{}])
    queries.intent = [
      ...(queries.intent ?? []),
      ...otherPrograms.map((scheme) => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        // Most of these apps name a host for their links: Android finds them only when the query has one, too.
        data: [{ $: { 'android:scheme': scheme, 'android:host': '*' } }],
      })),
    ]
    return mod
  })

const folders = `<?xml version="1.0" encoding="utf-8"?>
<paths>
  <external-path name="shared" path="." />
  <cache-path name="cache" path="." />
</paths>
`

const pageAddresses = Object.values(deployment.environments).flatMap((environment) => [
  environment.WEB_BASE_URL,
  environment.LEAGUE_WEB_BASE_URL,
])
const hosts = new Set([...deployment.OWN_WEB_HOSTS, ...pageAddresses.map((address) => new URL(address).host)])

/** Where the platform's pages lie, in all environments: an installed app may change to another. */
const ownHosts = `<?xml version="1.0" encoding="utf-8"?>
<resources>
  <string-array name="own_hosts">
${[...hosts].map((host) => `    <item>${host}</item>`).join('\n')}
  </string-array>
</resources>
`

const localOnly = `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
  <domain-config cleartextTrafficPermitted="true">
    <domain>127.0.0.1</domain>
    <domain>localhost</domain>
  </domain-config>
</network-security-config>
`

const releaseManifest = `<manifest xmlns:android="http://schemas.android.com/apk/res/android">
  <application android:networkSecurityConfig="@xml/local_only" />
</manifest>
`

/**
 * Other programs may read the downloads that the app hands them, through the provider "<package>.fileprovider".
 * A released package speaks without encryption only to the gateway on the same machine.
 */
const withFiles = (config) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      const write = (file, text) => {
        const target = path.join(mod.modRequest.platformProjectRoot, 'app/src', file)
        mkdirSync(path.dirname(target), { recursive: true })
        writeFileSync(target, text)
      }
      for (const name of ['ShellActivity.kt', 'ShellClient.kt', 'ShellFields.kt', 'ShellWebView.kt']) {
        write(`main/java/com/ovtc/android/plinth/${name}`, read(name))
      }
      write('main/res/values/own_hosts.xml', ownHosts)
      write('main/res/xml/file_provider_paths.xml', folders)
      write('release/res/xml/local_only.xml', localOnly)
      write('release/AndroidManifest.xml', releaseManifest)
      return mod
    },
  ])

/** What the app's native shell has beyond the common template. */
module.exports = (config) =>
  [
    withDeployment,
    withRoot,
    withManifest,
    withTheme,
    withClient,
    withFont,
    withViews,
    withOneNdk,
    withMemory,
    withStorage,
    withSigning,
    withFiles,
  ].reduce((shell, part) => part(shell), config)
