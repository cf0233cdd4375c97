const { readFileSync } = require('node:fs')
const { changeSources } = require('./changeSources')

const picker = 'android/src/main/java/expo/modules/imagepicker'
const updates = 'android/src/main/java/expo/modules/updates'
const location = 'android/src/main/java/expo/modules/location'
const geolocation = 'android/src/main/java/com/reactnativecommunity/geolocation'
const deviceInfo = 'android/src/main/java/com/learnium/RNDeviceInfo'
const webView = 'android/src/main/java/com/reactnativecommunity/webview'

/**
 * What is mended in the libraries' native sources, for the version that is installed. When that changes, look whether the
 * newer one needs it still: the threads tell. What comes built for Android stands in `buildFromSource` of package.json.
 */
const libraries = {
  // iOS may take the screen from an app that goes on in the background, as during a drive. Opened again, the app would begin
  // anew, and what was typed would be gone.
  expo: {
    version: '57.0.34',
    ios: [
      [
        'ios/AppDelegates/ExpoAppSceneDelegate.swift',
        '    let window = UIWindow(windowScene: windowScene)\n',
        `    if let window = provider.window {
      self.window = window
      window.windowScene = windowScene
      window.makeKeyAndVisible()
      connectionOptions.urlContexts.forEach {
        forwarder.open(url: $0.url, options: Self.openURLOptions(from: $0.options))
      }
      connectionOptions.userActivities.forEach { forwarder.continue($0) }
      return
    }

    let window = UIWindow(windowScene: windowScene)
`,
      ],
    ],
  },

  'expo-image-picker': {
    version: '57.0.22',
    ios: [
      // On iOS 27.1 the library ends the app by asking whether a photo is a live one (expo 50435). The app wants none.
      [
        'ios/MediaHandler.swift',
        'if itemProvider.canLoadObject(ofClass: PHLivePhoto.self) && options.mediaTypes.contains(.livePhotos) {',
        'if options.mediaTypes.contains(.livePhotos) && itemProvider.canLoadObject(ofClass: PHLivePhoto.self) {',
      ],
      // For one photo that can't be read the picker would fail, and all others that were chosen be lost: so that one comes
      // without an address. The same on Android.
      [
        'ios/ImagePickerModule.swift',
        'let assets = try await mediaHandler.handleMultipleMedia(selection)',
        `NSItemProvider.lastArrival = Date()
        let assets = await asyncMap(selection) { item in
          (try? await mediaHandler.handleMultipleMedia([item]).first) ?? AssetInfo()
        }`,
      ],
      // A photo may lie in iCloud alone, and hold up the form for minutes on a weak network. So it is given up once none has
      // arrived for a minute; each one after it still gets five seconds.
      [
        'ios/NSItemProvider+Async.swift',
        'internal extension NSItemProvider {',
        `internal extension NSItemProvider {
  static var lastArrival = Date()
`,
      ],
      [
        'ios/NSItemProvider+Async.swift',
        `    return try await withCheckedThrowingContinuation { continuation in
      let preferredTypeIdentifier`,
        `    let answer = AsyncThrowingStream<Data, Error> { continuation in
      let preferredTypeIdentifier`,
      ],
      [
        'ios/NSItemProvider+Async.swift',
        `      loadDataRepresentation(forTypeIdentifier: preferredTypeIdentifier) { data, error in
        if let data {
          continuation.resume(returning: data)
        } else {
          continuation.resume(throwing: FailedToReadImageException().causedBy(error))
        }
      }
    }`,
        `      let loading = loadDataRepresentation(forTypeIdentifier: preferredTypeIdentifier) { data, error in
        if let data {
          continuation.yield(data)
        } else {
          continuation.finish(throwing: FailedToReadImageException().causedBy(error))
        }
      }
      let patience = max(5, 60 + NSItemProvider.lastArrival.timeIntervalSinceNow)
      DispatchQueue.global().asyncAfter(deadline: .now() + patience) {
        loading.cancel()
        continuation.finish(throwing: FailedToReadImageException())
      }
    }
    for try await data in answer {
      NSItemProvider.lastArrival = Date()
      return data
    }
    throw FailedToReadImageException()`,
      ],
    ],
    android: [
      [
        `${picker}/MediaHandler.kt`,
        'MediaType.IMAGE -> handleImage(uri, options)',
        'MediaType.IMAGE -> runCatching { handleImage(uri, options) }.getOrElse { ImagePickerAsset() }',
      ],
      // An exception in here would end the app, as for a photo that can't be read.
      [
        `${picker}/contracts/CropImageContract.kt`,
        'val targetUri = requireNotNull(result.uriContent)',
        `val targetUri = result.uriContent
      ?: return ImagePickerContractResult.Success(listOf(MediaType.IMAGE to android.net.Uri.EMPTY))`,
      ],
      [
        `${picker}/contracts/CropImageContract.kt`,
        'runBlocking { copyExifData(input.sourceUri.toUri(), input.outputFile, contentResolver) }',
        'runCatching { runBlocking { copyExifData(input.sourceUri.toUri(), input.outputFile, contentResolver) } }',
      ],
      // Before Android 13 users can choose any number. The library would drop the surplus silently, the app tells of it.
      [`${picker}/contracts/ImageLibraryContract.kt`, 'it.take(input.options.selectionLimit)', 'it.toList()'],
    ],
  },

  // After an exception in native code React Native stops, and the library keeps silent: the screen stays blank until the user
  // closes the app, and no crash is reported (expo 41543). So it is thrown again, and later, where nothing catches it.
  'expo-updates': {
    version: '57.0.28',
    android: [
      [
        `${updates}/DisabledUpdatesController.kt`,
        'override fun onReactInstanceException(exception: java.lang.Exception) {}',
        `override fun onReactInstanceException(exception: java.lang.Exception) {
    android.os.Handler(android.os.Looper.getMainLooper()).post { throw exception }
  }`,
      ],
      [
        `${updates}/errorrecovery/ErrorRecovery.kt`,
        `      handleException(exception)
    }
`,
        `      handleException(exception)
    } else {
      Handler(android.os.Looper.getMainLooper()).post { throw exception }
    }
`,
      ],
    ],
  },

  'expo-location': {
    version: '57.0.23',
    android: [
      // When Android has ended the app during a drive, it would start this service again, and nothing else: the notification
      // says that the drive is recorded, and it isn't.
      [
        `${location}/services/LocationTaskService.kt`,
        'return START_REDELIVER_INTENT',
        'return START_NOT_STICKY',
      ],
      // Google's location client looks for other apps as soon as it exists: stores forbid that before the user has agreed.
      [
        `${location}/LocationModule.kt`,
        'private lateinit var mLocationProvider: FusedLocationProviderClient',
        'private val mLocationProvider by lazy { LocationServices.getFusedLocationProviderClient(mContext) }',
      ],
      [
        `${location}/LocationModule.kt`,
        '      mLocationProvider = LocationServices.getFusedLocationProviderClient(mContext)',
        '      // The client comes when it is first used.',
      ],
    ],
  },

  // In the background the app's timers rest, and only positions wake it. In a hall none comes, so each minute without one is
  // told as well: else a drive whose job has been closed would go on until the driver opens the app. An alarm wakes the
  // processor too, which a handler doesn't.
  '@react-native-community/geolocation': {
    version: '3.4.0',
    android: [
      [
        `${geolocation}/AndroidLocationManager.java`,
        `    private final LocationListener mLocationListener = new LocationListener() {
        @Override
        public void onLocationChanged(Location location) {
            mReactContext`,
        `    private volatile long mLastSign;

    private final android.app.AlarmManager.OnAlarmListener mSilence = () -> {
        if (mWatchedProvider == null) return;
        if (android.os.SystemClock.elapsedRealtime() - mLastSign >= 60_000) {
            mLastSign = android.os.SystemClock.elapsedRealtime();
            emitError(PositionError.TIMEOUT, "No position for a minute.");
        }
        awaitPosition();
    };

    private void awaitPosition() {
        ((android.app.AlarmManager) mReactContext.getSystemService(Context.ALARM_SERVICE)).set(
                android.app.AlarmManager.ELAPSED_REALTIME_WAKEUP, mLastSign + 60_000, "position", mSilence, null);
    }

    private final LocationListener mLocationListener = new LocationListener() {
        @Override
        public void onLocationChanged(Location location) {
            mLastSign = android.os.SystemClock.elapsedRealtime();
            mReactContext`,
      ],
      [
        `${geolocation}/AndroidLocationManager.java`,
        '            mWatchedProvider = provider;\n',
        `            mWatchedProvider = provider;
            mLastSign = android.os.SystemClock.elapsedRealtime();
            awaitPosition();
`,
      ],
    ],
  },

  // The library keeps the Android context of React Native's first start, which is gone once the app has restarted itself, as
  // for a hot update. From then on no drive is recorded (expo 48936, 49498).
  'expo-task-manager': {
    version: '57.0.23',
    android: [
      [
        'android/src/main/java/expo/modules/taskManager/TaskService.java',
        'mContextRef = new WeakReference<>(context);',
        'mContextRef = new WeakReference<>(context.getApplicationContext());',
      ],
    ],
  },

  // The library listens to the clipboard from the start, which stores forbid before the user has agreed (expo 47112).
  'expo-clipboard': {
    version: '57.0.2',
    android: [
      [
        'android/src/main/java/expo/modules/clipboard/ClipboardModule.kt',
        '      clipboardEventEmitter.attachListener()',
        '      // Nobody listens.',
      ],
    ],
  },

  // The app asks this library for its own version before the user has agreed to the privacy terms. As it starts, the library
  // would ask the Play Store which advertisement led to the app, and watch battery and headphones.
  'react-native-device-info': {
    version: '15.0.2',
    android: [
      [
        `${deviceInfo}/RNDeviceModule.java`,
        '    this.installReferrerClient = new RNInstallReferrerClient(reactContext.getBaseContext());',
        '    // The store is not asked.',
      ],
      [
        `${deviceInfo}/RNDeviceModule.java`,
        `    registerReceiver(getReactApplicationContext(), receiver, filter);
    initializeHeadphoneConnectionReceivers();
`,
        `    // Nobody listens.
`,
      ],
      [
        `${deviceInfo}/RNDeviceModule.java`,
        `    getReactApplicationContext().unregisterReceiver(receiver);
    getReactApplicationContext().unregisterReceiver(headphoneConnectionReceiver);
    getReactApplicationContext().unregisterReceiver(headphoneWiredConnectionReceiver);
    getReactApplicationContext().unregisterReceiver(headphoneBluetoothConnectionReceiver);
`,
        `    // Nobody has listened.
`,
      ],
    ],
  },

  // When the user leaves a document while a page is being drawn, it would be freed under the drawing thread, which ends the
  // app (react-native-pdf 1024, 1041).
  'react-native-pdf': {
    version: '7.0.5',
    android: [
      [
        'android/src/main/java/com/github/barteksc/pdfviewer/LastPage.java',
        null,
        readFileSync(require.resolve('./LastPage.java'), 'utf8'),
      ],
      [
        'android/src/main/java/org/wonday/pdf/PdfView.java',
        `    @Override
    public void onPageChanged(`,
        `    @Override
    public void recycle() {
        com.github.barteksc.pdfviewer.LastPage.await(this);
        super.recycle();
    }

    @Override
    public void onPageChanged(`,
      ],
    ],
  },

  'react-native-webview': {
    version: '13.16.1',
    ios: [
      // Two threads change one dictionary while a page with frames loads, which ends the app (react-native-webview 3927, 3916).
      [
        'apple/RNCWebViewDecisionManager.m',
        `    int lockIdentifier = self.nextLockIdentifier++;

    [self.decisionHandlers setObject:decisionHandler forKey:@(lockIdentifier)];
    return lockIdentifier;
`,
        `    @synchronized (self) {
        int lockIdentifier = self.nextLockIdentifier++;
        [self.decisionHandlers setObject:decisionHandler forKey:@(lockIdentifier)];
        return lockIdentifier;
    }
`,
      ],
      [
        'apple/RNCWebViewDecisionManager.m',
        '    DecisionBlock handler = [self.decisionHandlers objectForKey:@(lockIdentifier)];',
        `    DecisionBlock handler;
    @synchronized (self) {
        handler = [self.decisionHandlers objectForKey:@(lockIdentifier)];
    }`,
      ],
      [
        'apple/RNCWebViewDecisionManager.m',
        '    [self.decisionHandlers removeObjectForKey:@(lockIdentifier)];',
        `    @synchronized (self) {
        [self.decisionHandlers removeObjectForKey:@(lockIdentifier)];
    }`,
      ],
    ],
    android: [
      // Since Android 13 a page's upload of an album photo may fail as if the file had changed, but not of a document
      // (GutenbergKit 415).
      [
        `${webView}/RNCWebViewModuleImpl.java`,
        `new Intent(Intent.ACTION_GET_CONTENT);
        intent.addCategory(Intent.CATEGORY_OPENABLE);
        intent.setType(MimeType.DEFAULT.value);`,
        `new Intent(Intent.ACTION_OPEN_DOCUMENT);
        intent.addCategory(Intent.CATEGORY_OPENABLE);
        intent.setType(MimeType.DEFAULT.value);`,
      ],
    ],
  },
}

const withLibraries = (config) => {
  changeSources(libraries)
  return config
}

module.exports = Object.assign(withLibraries, { libraries })
