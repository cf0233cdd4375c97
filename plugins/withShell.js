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

/** The programs that the app asks for on the phone; Android hides all others from it. */
const otherPrograms = ['androidamap', 'bdapp', 'market', 'weixin', 'wxwork', 'alipay', 'alipays', 'tel']

/** What the screen takes as it comes; else Android would draw the whole app anew, and forms with it. */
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
 * What brings the libraries' notices and positions, by what it hears. The libraries would have it run at each start of the
 * phone, too, which stores forbid to what the user has not opened.
 */
const receivers = {
  'expo.modules.notifications.service.NotificationsService': 'expo.modules.notifications.NOTIFICATION_EVENT',
  'expo.modules.taskManager.TaskBroadcastReceiver':
    'expo.modules.taskManager.TaskBroadcastReceiver.INTENT_ACTION',
}

function replaceOnce(text, from, to) {
  if (text.split(from).length !== 2)
    throw new Error(`The native template has changed: "${from}" is not in it once.`)
  return text.replace(from, () => to)
}

/** The scheme by which payment pages return, the links of the own domain, and the address of hot updates. */
function withDeployment(config) {
  const { host, pathname } = new URL(deployment.UNIVERSAL_LINK)
  config.scheme = [config.scheme, deployment.PAYMENT_SCHEME].flat()
  // Xcode asks for a certificate for them, in the simulator too. An example's host has none to prove.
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

/**
 * An iPhone cuts the connections of an app as soon as that sleeps, seconds after the user has locked it or taken a call: a
 * form that was being sent would be done, and yet seem to have failed. The half minute that the system grants is enough.
 */
const lastCalls = `  private var lastCalls = UIBackgroundTaskIdentifier.invalid

  private func endLastCalls() {
    guard lastCalls != .invalid else { return }
    UIApplication.shared.endBackgroundTask(lastCalls)
    lastCalls = .invalid
  }

  public override func applicationDidEnterBackground(_ application: UIApplication) {
    super.applicationDidEnterBackground(application)
    lastCalls = application.beginBackgroundTask { self.endLastCalls() }
  }

  public override func applicationWillEnterForeground(_ application: UIApplication) {
    super.applicationWillEnterForeground(application)
    endLastCalls()
  }
`

/**
 * Opened, a foldable iPhone shows the system's share sheet beside what it belongs to, and ends the app where that isn't
 * named: React Native and Expo name it on iPads alone.
 */
const anchoredSheets = `extension UIViewController {
  static let anchorsSheets: Void = {
    guard
      let old = class_getInstanceMethod(UIViewController.self, #selector(present(_:animated:completion:))),
      let young = class_getInstanceMethod(UIViewController.self, #selector(presentAnchored(_:animated:completion:)))
    else { return }
    method_exchangeImplementations(old, young)
  }()

  @objc func presentAnchored(_ sheet: UIViewController, animated: Bool, completion: (() -> Void)?) {
    if traitCollection.horizontalSizeClass == .regular, let popover = sheet.popoverPresentationController,
      popover.sourceView == nil, popover.sourceItem == nil {
      popover.sourceView = view
      popover.sourceRect = CGRect(x: view.bounds.midX, y: view.bounds.midY, width: 0, height: 0)
      popover.permittedArrowDirections = []
    }
    presentAnchored(sheet, animated: animated, completion: completion) // the system's own: they have changed places
  }
}
`

const root = `  var reactNativeFactoryModuleName: String { "vell" }

  override init() {
    super.init()
    UIViewController.anchorsSheets
  }
`

/** The root component is registered as "vell"; Android hands it the distribution channel of the package. */
function withRoot(config) {
  config = withAppDelegate(config, (mod) => {
    const [before, after] = ['didFinishLaunchingWithOptions: launchOptions)\n  }\n', '  // Linking API\n']
    const own = replaceOnce(
      mod.modResults.contents,
      [before, after].join('\n'),
      [before, root, lastCalls, after].join('\n'),
    )
    const next = 'class ReactNativeDelegate: '
    mod.modResults.contents = replaceOnce(own, next, `${anchoredSheets}\n${next}`)
    return mod
  })
  return withMainActivity(config, (mod) => {
    const named = replaceOnce(
      mod.modResults.contents,
      'getMainComponentName(): String = "main"',
      'getMainComponentName(): String = "vell"',
    )
    const channel = `{
            override fun getLaunchOptions(): Bundle = Bundle().apply {
              val metaData = packageManager
                .getApplicationInfo(packageName, android.content.pm.PackageManager.GET_META_DATA).metaData
              putString("channel", metaData?.get("channel")?.toString() ?: "")
            }
          })`
    // The app has light colours only: on a dark phone the system would draw its own parts light on light.
    // A link leads somewhere once, not again whenever the app is opened from the list of the last ones, or drawn anew.
    // Android ends its start picture by itself. Handed to the app, whose package would fade it out, it stays for ever above
    // all else when the user looks into another app before the first screen is there.
    const start = `androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_NO)
    val isLaunchedAgain = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isLaunchedAgain) intent.data = null
    super.onCreate(null)
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) splashScreen.clearOnExitAnimationListener()
  }

  // Where the system had ended the app, its code begins only now, and asks for the link by which it was opened.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

  // The second of two fingers that lets go while the page scrolls may be unknown to it, which would end the app (react-native
  // 56926).
  override fun dispatchTouchEvent(event: android.view.MotionEvent): Boolean =
    try {
      super.dispatchTouchEvent(event)
    } catch (error: IllegalArgumentException) {
      false
    }`
    mod.modResults.contents = replaceOnce(
      replaceOnce(named, '{})', channel),
      'super.onCreate(null)\n  }',
      start,
    )
    return mod
  })
}

/** The app's own HTTP client takes the place of React Native's. */
const withClient = (config) =>
  withMainApplication(config, (mod) => {
    const start = '    loadReactNative(this)\n'
    const factory =
      'com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(ShellClient)'
    mod.modResults.contents = replaceOnce(mod.modResults.contents, start, `${start}    ${factory}\n`)
    return mod
  })

/**
 * Some phones let their owner change all letters. React Native then measures a text in Android's own and draws it in his,
 * which may be wider, unless the text names its font (`kit/style/rules.ts`).
 */
const withFont = (config) =>
  withMainApplication(config, (mod) => {
    const start = '    loadReactNative(this)\n'
    const font =
      'com.facebook.react.common.assets.ReactFontManager.getInstance()' +
      '.addCustomFont("System", android.graphics.Typeface.DEFAULT)'
    mod.modResults.contents = replaceOnce(mod.modResults.contents, start, `${start}    ${font}\n`)
    return mod
  })

/**
 * The app's own web view takes the place of the library's, which is listed before it. Text fields come from the first
 * package that has some.
 */
const withViews = (config) =>
  withAppBuildGradle(
    withMainApplication(config, (mod) => {
      mod.modResults.contents = replaceOnce(
        mod.modResults.contents,
        '          // add(MyReactNativePackage())\n',
        '          add(ShellWebView())\n          add(0, ShellFields())\n',
      )
      return mod
    }),
    (mod) => {
      const before = 'dependencies {\n'
      const library = '    implementation("androidx.webkit:webkit:1.14.0")\n'
      mod.modResults.contents = replaceOnce(mod.modResults.contents, before, before + library)
      return mod
    },
  )

const themeItems = [
  // Some phones would darken the app's light colours by themselves.
  { name: 'android:forceDarkAllowed', targetApi: '29' },
  // Android would break lines by the ink of their letters, but React Native measures their widths: some fonts' tight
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

/** A library that names no NDK of its own would have a second one fetched. */
const withOneNdk = (config) =>
  withProjectBuildGradle(config, (mod) => {
    const last = 'apply plugin: "com.facebook.react.rootproject"'
    const setting = `subprojects { library ->
  library.plugins.withId("com.android.library") { library.android.ndkVersion = rootProject.ext.ndkVersion }
}
`
    mod.modResults.contents = replaceOnce(mod.modResults.contents, last, setting + last)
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
  withAppBuildGradle(config, (mod) => {
    const known = replaceOnce(
      mod.modResults.contents,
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
    )
    mod.modResults.contents = replaceOnce(
      known,
      `            // Caution! In production, you need to generate your own keystore file.
            // see https://reactnative.dev/docs/signed-apk-android.
            signingConfig signingConfigs.debug
`,
      `            signingConfig signingConfigs.release
`,
    )
    return mod
  })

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
        // Without a host Android tells of no program that names its own, as most do.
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
      for (const name of ['ShellClient.kt', 'ShellFields.kt', 'ShellWebView.kt']) {
        write(`main/java/com/ovtc/android/plinth/${name}`, readFileSync(require.resolve(`./${name}`), 'utf8'))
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
    withStorage,
    withSigning,
    withFiles,
  ].reduce((shell, part) => part(shell), config)
