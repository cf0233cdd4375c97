package com.ovtc.android.plinth

import android.graphics.Bitmap
import android.webkit.PermissionRequest
import androidx.webkit.ScriptHandler
import androidx.webkit.WebViewCompat
import androidx.webkit.WebViewFeature
import com.facebook.react.ReactPackage
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.uimanager.ViewManager
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView
import com.reactnativecommunity.webview.RNCWebViewManager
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

  /** Some props bring back the library's own client; the page loads after all of them. */
  override fun onAfterUpdateTransaction(view: RNCWebViewWrapper) {
    val webView = view.webView
    if (webView.webChromeClient !is ShellChromeClient) webView.webChromeClient = ShellChromeClient(webView)
    super.onAfterUpdateTransaction(view)
  }
}

/**
 * Camera and microphone are for the platform's own pages: the library lends any page what the app itself may use.
 * Pages that come without encryption can't ask, except from the same machine.
 */
private class ShellChromeClient(view: RNCWebView) : RNCWebChromeClient(view) {
  override fun onPermissionRequest(request: PermissionRequest) {
    val hosts = mWebView.resources.getStringArray(R.array.own_hosts)
    val isOwn = hosts.any { ".${request.origin.authority}".endsWith(".$it") }
    if (isOwn) super.onPermissionRequest(request) else request.deny()
  }

  override fun getDefaultVideoPoster(): Bitmap = Bitmap.createBitmap(50, 50, Bitmap.Config.ARGB_8888)
}

class ShellWebView : ReactPackage {
  override fun createViewManagers(reactContext: ReactApplicationContext): List<ViewManager<in Nothing, in Nothing>> =
    listOf(ShellWebViewManager())
}
