package com.ovtc.android.plinth

import android.Manifest
import android.content.Context
import android.content.pm.PackageManager
import android.graphics.Bitmap
import android.net.Uri
import android.net.http.SslError
import android.webkit.PermissionRequest
import android.webkit.SslErrorHandler
import android.webkit.URLUtil
import android.webkit.ValueCallback
import android.webkit.WebResourceRequest
import android.webkit.WebView
import androidx.core.content.ContextCompat
import androidx.core.graphics.Insets
import androidx.core.view.ViewCompat
import androidx.core.view.WindowInsetsCompat
import androidx.webkit.ScriptHandler
import androidx.webkit.WebViewCompat
import androidx.webkit.WebViewFeature
import com.facebook.react.ReactPackage
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.uimanager.ThemedReactContext
import com.facebook.react.uimanager.ViewManager
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView
import com.reactnativecommunity.webview.RNCWebViewClient
import com.reactnativecommunity.webview.RNCWebViewManager
import com.reactnativecommunity.webview.RNCWebViewModule
import com.reactnativecommunity.webview.RNCWebViewWrapper
import java.util.WeakHashMap

class ShellWebViewManager : RNCWebViewManager() {
  private val scripts = WeakHashMap<RNCWebViewWrapper, ScriptHandler>()

  /** The library starts this script as the page begins to load, maybe after the page's own. This way it always runs first. */
  override fun setInjectedJavaScriptBeforeContentLoaded(view: RNCWebViewWrapper, value: String?) {
    if (value == null || !WebViewFeature.isFeatureSupported(WebViewFeature.DOCUMENT_START_SCRIPT)) {
      return super.setInjectedJavaScriptBeforeContentLoaded(view, value)
    }
    val script = "if (self === top) (function () {\n$value\n})()"
    scripts.remove(view)?.remove()
    scripts[view] = WebViewCompat.addDocumentStartJavaScript(view.webView, script, setOf("*"))
  }

  /** Reaches no page: the app's JavaScript says by this that it has asked for the permissions that a page needs. */
  override fun postMessage(view: RNCWebViewWrapper, data: String?) {
    (view.webView.webChromeClient as? ShellChromeClient)?.goOn()
  }

  /** Some props set the library's own chrome client again. This runs after all props, and before the page loads. */
  override fun onAfterUpdateTransaction(view: RNCWebViewWrapper) {
    val webView = view.webView
    if (webView.webChromeClient !is ShellChromeClient) webView.webChromeClient = ShellChromeClient(webView)
    super.onAfterUpdateTransaction(view)
  }

  override fun addEventEmitters(reactContext: ThemedReactContext, view: RNCWebViewWrapper) {
    view.webView.webViewClient = ShellPageClient()
    dropOldPhotos(reactContext)
    // The app makes room for the keyboard. From version 139 on WebView would, too, and the page's field lose the focus.
    ViewCompat.setOnApplyWindowInsetsListener(view) { _, insets ->
      WindowInsetsCompat.Builder(insets).setInsets(WindowInsetsCompat.Type.ime(), Insets.NONE).build()
    }
  }
}

/** The library never deletes the photos and films taken for web pages. After a day no page is still sending them. */
private fun dropOldPhotos(context: Context) {
  val yesterday = System.currentTimeMillis() - 24 * 60 * 60 * 1000
  for (file in context.getExternalFilesDir(null)?.listFiles().orEmpty()) {
    val isTaken = file.name.startsWith("image-") || file.name.startsWith("video-")
    if (isTaken && file.lastModified() < yesterday) file.delete()
  }
}

/**
 * The app's JavaScript opens links to other apps. When it takes over 250 ms to answer, the library loads them as pages,
 * which fails. The library would also ask about frames whose content the page has made itself (`blob:`, `data:`).
 */
private class ShellPageClient : RNCWebViewClient() {
  override fun shouldOverrideUrlLoading(view: WebView, request: WebResourceRequest): Boolean {
    if (!request.isForMainFrame && request.url.scheme in listOf("blob", "data")) return false
    val url = request.url.toString()
    return super.shouldOverrideUrlLoading(view, request) || !(URLUtil.isNetworkUrl(url) || URLUtil.isAboutUrl(url))
  }

  /** For a bad certificate before the first page, as behind a Wi-Fi's login, the library would end the app: `url` is null. */
  override fun onReceivedSslError(view: WebView, handler: SslErrorHandler, error: SslError) {
    if (view.url != null) return super.onReceivedSslError(view, handler, error)
    handler.cancel()
    onReceivedError(view, error.primaryError, "SSL error", error.url)
  }
}

/** What a page may ask for, and the permission that the app itself needs for it. */
private val facilities = mapOf(
  PermissionRequest.RESOURCE_AUDIO_CAPTURE to Manifest.permission.RECORD_AUDIO,
  PermissionRequest.RESOURCE_VIDEO_CAPTURE to Manifest.permission.CAMERA,
)

/**
 * Camera and microphone are for the platform's own pages, and for those on which the app lets its user sign: they look at
 * his face, often on pages of yet another host. The library lends any page what the app itself may use.
 * Pages that come without encryption can't ask, except from the same machine.
 */
private class ShellChromeClient(view: RNCWebView) : RNCWebChromeClient(view) {
  private val waiting = mutableListOf<() -> Unit>()

  private fun mayUse(permission: String?) = permission != null &&
    ContextCompat.checkSelfPermission(mWebView.context, permission) == PackageManager.PERMISSION_GRANTED

  /** Has the app's JavaScript ask, which first tells the user why. No page can fake this message: none has such an address. */
  private fun ask(permissions: List<String>, then: () -> Unit) {
    val missing = permissions.filterNot(::mayUse)
    if (missing.isEmpty()) return then()
    waiting.add(then)
    mWebView.onMessage(missing.joinToString(","), "app:permissions")
  }

  fun goOn() {
    if (waiting.isNotEmpty()) waiting.removeAt(0).invoke()
  }

  override fun onPermissionRequest(request: PermissionRequest) {
    val hosts = mWebView.resources.getStringArray(R.array.own_hosts)
    val isOwn = hosts.any { ".${request.origin.authority}".endsWith(".$it") }
    val isSigning = mWebView.settings.userAgentString.endsWith(" app_embed")
    if (!isOwn && !isSigning) return request.deny()
    val permissions = request.resources.map { facilities[it] }
    ask(permissions.filterNotNull()) {
      if (permissions.all(::mayUse)) request.grant(request.resources) else request.deny()
    }
  }

  /**
   * For `<input capture>` the library opens nothing while the app lacks the camera permission, and nothing at all for films.
   * The page then gets no answer, and can't ask again.
   */
  override fun onShowFileChooser(view: WebView, answer: ValueCallback<Array<Uri>>, wanted: FileChooserParams): Boolean {
    if (!wanted.isCaptureEnabled) return super.onShowFileChooser(view, answer, wanted)
    val types = wanted.acceptTypes
    ask(listOf(Manifest.permission.CAMERA)) {
      // Without a photo among the types the library offers the recorder, beside what is there already.
      val isPhoto = types.any { it.startsWith("image/") }
      val chooser = mWebView.themedReactContext.getNativeModule(RNCWebViewModule::class.java)
      if (mayUse(Manifest.permission.CAMERA)) chooser?.startPhotoPickerIntent(answer, types, false, isPhoto)
      else answer.onReceiveValue(null)
    }
    return true
  }

  override fun getDefaultVideoPoster(): Bitmap = Bitmap.createBitmap(50, 50, Bitmap.Config.ARGB_8888)
}

class ShellWebView : ReactPackage {
  override fun createViewManagers(reactContext: ReactApplicationContext): List<ViewManager<in Nothing, in Nothing>> =
    listOf(ShellWebViewManager())
}
