package com.ovtc.android.plinth

import android.content.Intent
import android.content.pm.PackageManager
import android.os.Build
import android.os.Bundle
import android.view.MotionEvent
import androidx.appcompat.app.AppCompatDelegate
import com.facebook.react.ReactActivity

/** What the app's only activity does beyond Expo's template: `MainActivity` extends it. */
abstract class ShellActivity : ReactActivity() {
  /** Tells the app's script the distribution channel of the package. */
  protected fun channelOptions() = Bundle().apply {
    val metaData = packageManager.getApplicationInfo(packageName, PackageManager.GET_META_DATA).metaData
    putString("channel", metaData?.get("channel")?.toString() ?: "")
  }

  override fun onCreate(savedInstanceState: Bundle?) {
    // The app has light colours only: on a dark phone the system would draw its own parts light on light.
    AppCompatDelegate.setDefaultNightMode(AppCompatDelegate.MODE_NIGHT_NO)
    // A link leads somewhere once, not again when the app is opened from the list of recent apps, or its screen begins anew.
    val isLaunchedAgain = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isLaunchedAgain) intent.data = null
    super.onCreate(null) // as in Expo's template
    // Android takes its splash screen away by itself. expo-splash-screen would fade it out instead, and it stays on top for
    // ever when the user switches to another app before the first screen is there.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) splashScreen.clearOnExitAnimationListener()
  }

  /** Android may have ended the app in the background: then React Native starts only now, and reads the link from the intent. */
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

  /**
   * When one of two fingers lets go, Android's ScrollView may look for a finger that it has never seen: its exception would
   * end the app (react-native 56926).
   */
  override fun dispatchTouchEvent(event: MotionEvent): Boolean =
    try {
      super.dispatchTouchEvent(event)
    } catch (error: IllegalArgumentException) {
      false
    }
}
