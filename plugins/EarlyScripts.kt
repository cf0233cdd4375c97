package com.ovtc.android.plinth

import androidx.webkit.ScriptHandler
import androidx.webkit.WebViewCompat
import androidx.webkit.WebViewFeature
import com.facebook.react.ReactPackage
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.uimanager.ViewManager
import com.reactnativecommunity.webview.RNCWebViewManager
import com.reactnativecommunity.webview.RNCWebViewWrapper
import java.util.WeakHashMap

/** The web view, but what it has to run before a page's own scripts does run before them: by itself it only hurries. */
class EarlyScriptWebViewManager : RNCWebViewManager() {
  private val scripts = WeakHashMap<RNCWebViewWrapper, ScriptHandler>()

  override fun setInjectedJavaScriptBeforeContentLoaded(view: RNCWebViewWrapper, value: String?) {
    if (value == null || !WebViewFeature.isFeatureSupported(WebViewFeature.DOCUMENT_START_SCRIPT)) {
      return super.setInjectedJavaScriptBeforeContentLoaded(view, value)
    }
    val script = "if (self === top) (function () {\n$value\n})()"
    scripts.remove(view)?.remove()
    scripts[view] = WebViewCompat.addDocumentStartJavaScript(view.webView, script, setOf("*"))
  }
}

class EarlyScripts : ReactPackage {
  override fun createViewManagers(reactContext: ReactApplicationContext): List<ViewManager<in Nothing, in Nothing>> =
    listOf(EarlyScriptWebViewManager())
}
