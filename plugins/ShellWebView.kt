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

  /** What has to run before a page's own scripts does run before them: the library only hurries. */
  override fun setInjectedJavaScriptBeforeContentLoaded(view: RNCWebViewWrapper, value: String?) {
    if (value == null || !WebViewFeature.isFeatureSupported(WebViewFeature.DOCUMENT_START_SCRIPT)) {
      return super.setInjectedJavaScriptBeforeContentLoaded(view, value)
    }
    val script = "if (self === top) (function () {\n$value\n})()"
    scripts.remove(view)?.remove()
    scripts[view] = WebViewCompat.addDocumentStartJavaScript(view.webView, script, setOf("*"))
  }

  /** Pages hear the app by scripts. This way is the script's own, for its answer to what a page has wished. */
  override fun postMessage(view: RNCWebViewWrapper, data: String?) {
    (view.webView.webChromeClient as? ShellChromeClient)?.goOn()
  }

  /** Some props bring back the library's own client; the page loads after all of them. */
  override fun onAfterUpdateTransaction(view: RNCWebViewWrapper) {
    val webView = view.webView
    if (webView.webChromeClient !is ShellChromeClient) webView.webChromeClient = ShellChromeClient(webView)
    super.onAfterUpdateTransaction(view)
  }

  override fun addEventEmitters(reactContext: ThemedReactContext, view: RNCWebViewWrapper) {
    view.webView.webViewClient = ShellPageClient()
    dropOldPhotos(reactContext)
    // The screen makes room for the keyboard. From 139 on the web view would do so too, and pages lose their focus by that.
    ViewCompat.setOnApplyWindowInsetsListener(view) { _, insets ->
      WindowInsetsCompat.Builder(insets).setInsets(WindowInsetsCompat.Type.ime(), Insets.NONE).build()
    }
  }
}

/** What was taken for a page the library leaves in the app's folder for good. After a day no page sends it any more. */
private fun dropOldPhotos(context: Context) {
  val yesterday = System.currentTimeMillis() - 24 * 60 * 60 * 1000
  for (file in context.getExternalFilesDir(null)?.listFiles().orEmpty()) {
    val isTaken = file.name.startsWith("image-") || file.name.startsWith("video-")
    if (isTaken && file.lastModified() < yesterday) file.delete()
  }
}

/**
 * The script hands links to other programs. When it takes its time, the library would load them as pages, and fail. It also
 * takes frames that a page fills by itself for pages.
 */
private class ShellPageClient : RNCWebViewClient() {
  override fun shouldOverrideUrlLoading(view: WebView, request: WebResourceRequest): Boolean {
    if (!request.isForMainFrame && request.url.scheme in listOf("blob", "data")) return false
    val url = request.url.toString()
    return super.shouldOverrideUrlLoading(view, request) || !(URLUtil.isNetworkUrl(url) || URLUtil.isAboutUrl(url))
  }

  /** Before its first page, as behind a Wi-Fi's login, the view has no address, and the library would end the app. */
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

  /** The script asks the user, who has to read first what for. It hears so under an address that no page can have. */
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
   * Where a page wants something taken right now, the library opens nothing unless the app may use the camera already, and
   * never for films. A page without an answer can't ask again.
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
