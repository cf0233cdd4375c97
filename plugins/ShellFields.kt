package com.ovtc.android.plinth

import android.content.Context
import android.text.InputType
import android.view.ViewGroup
import com.facebook.react.ReactPackage
import com.facebook.react.ViewManagerOnDemandReactPackage
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.uimanager.ThemedReactContext
import com.facebook.react.uimanager.ViewManager
import com.facebook.react.views.textinput.ReactEditText
import com.facebook.react.views.textinput.ReactTextInputManager

/**
 * Android says of a centred or right-aligned line that it can always be scrolled sideways. So React Native's field would keep
 * each swipe that begins on it, and the page could not be scrolled there (react-native 25594).
 */
private class ShellField(context: Context) : ReactEditText(context) {
  override fun canScrollHorizontally(direction: Int): Boolean =
    super.canScrollHorizontally(direction) &&
      layout.getLineWidth(0) > width - compoundPaddingLeft - compoundPaddingRight
}

private class ShellFieldManager : ReactTextInputManager() {
  /** As the library makes its own. */
  override fun createViewInstance(context: ThemedReactContext): ReactEditText {
    val field = ShellField(context)
    field.inputType = field.inputType and InputType.TYPE_TEXT_FLAG_MULTI_LINE.inv()
    field.returnKeyType = "done"
    field.layoutParams =
      ViewGroup.LayoutParams(ViewGroup.LayoutParams.WRAP_CONTENT, ViewGroup.LayoutParams.WRAP_CONTENT)
    return field
  }
}

class ShellFields : ReactPackage, ViewManagerOnDemandReactPackage {
  override fun getViewManagerNames(reactContext: ReactApplicationContext): Collection<String> =
    listOf(ReactTextInputManager.REACT_CLASS)

  override fun createViewManager(
    reactContext: ReactApplicationContext,
    viewManagerName: String,
  ): ViewManager<in Nothing, in Nothing>? =
    if (viewManagerName == ReactTextInputManager.REACT_CLASS) ShellFieldManager() else null

  override fun createViewManagers(reactContext: ReactApplicationContext): List<ViewManager<in Nothing, in Nothing>> =
    emptyList()
}
