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
 * What receives the libraries' notifications and positions, each with the one event that it hears. The libraries would have
 * them run at each start of the phone, too: stores forbid that to an app that the user has not opened.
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
  // With them Xcode wants a signing certificate, even for the simulator. An example's host would open no app anyway.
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
 * On an opened foldable iPhone, as on iPads, the share sheet points at what it belongs to, and iOS ends the app where
 * nothing is named. React Native and Expo name it on iPads alone: here it is the middle of the screen.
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
    // A link leads somewhere once, not again when the app is opened from the list of recent apps, or its screen begins anew.
    // Android takes its splash screen away by itself. expo-splash-screen would fade it out instead, and it stays on top for
    // ever when the user switches to another app before the first screen is there.
    const start = `androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_NO)
    val isLaunchedAgain = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isLaunchedAgain) intent.data = null
    super.onCreate(null)
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) splashScreen.clearOnExitAnimationListener()
  }

  // Android may have ended the app in the background: then React Native starts only now, and reads the link from the intent.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

  // When one of two fingers lets go, Android's ScrollView may look for a finger that it has never seen: its exception would
  // end the app (react-native 56926).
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
 * Some phones, such as Xiaomi's, let the user choose another system font. React Native measures texts in Android's default
 * font and draws them in his, which may be wider, so the end is cut. Texts that name this font are measured in his, too.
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
 * Our web view and text field replace the libraries' by having the same name. Of two web views React Native takes that of
 * the last package, of two text fields that of the first.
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
        // Most apps name a host in their links: Android finds them only when it is asked for one.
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
