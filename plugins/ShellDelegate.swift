/// What the app does beyond Expo's template: `AppDelegate` extends it, and shares its file and imports.
class ShellDelegate: ExpoAppDelegate {
  override init() {
    super.init()
    UIViewController.anchorsSheets
  }

  /// An iPhone cuts the connections of an app as soon as that sleeps, seconds after the user has locked it or taken a call: a
  /// form that was being sent would be done, and yet seem to have failed. The half minute that the system grants is enough.
  private var lastCalls = UIBackgroundTaskIdentifier.invalid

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
}

/// On an opened foldable iPhone, as on iPads, the share sheet points at what it belongs to, and iOS ends the app where nothing
/// is named. React Native and Expo name it on iPads alone: here it is the middle of the screen.
extension UIViewController {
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
