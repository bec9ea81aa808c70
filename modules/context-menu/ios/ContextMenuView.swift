import ExpoModulesCore
import UIKit

/// A plain view, laid out by the script like any other, that opens the system's menu when it is held.
class ContextMenuView: ExpoView, UIContextMenuInteractionDelegate {
  let onOpen = EventDispatcher()
  let onChoose = EventDispatcher()
  var items: [ContextMenuItem] = []
  var previewRadius: CGFloat = 0

  required init(appContext: AppContext? = nil) {
    super.init(appContext: appContext)
    addInteraction(UIContextMenuInteraction(delegate: self))
  }

  func contextMenuInteraction(
    _ interaction: UIContextMenuInteraction,
    configurationForMenuAtLocation location: CGPoint
  ) -> UIContextMenuConfiguration? {
    let actions = items.enumerated().map { index, item in
      UIAction(title: item.title, image: ContextMenuView.icon(at: item.icon)) { [weak self] _ in
        self?.onChoose(["index": index])
      }
    }
    return UIContextMenuConfiguration(identifier: nil, previewProvider: nil) { _ in
      UIMenu(children: actions)
    }
  }

  func contextMenuInteraction(
    _ interaction: UIContextMenuInteraction,
    willDisplayMenuFor configuration: UIContextMenuConfiguration,
    animator: UIContextMenuInteractionAnimating?
  ) {
    onOpen()
  }

  func contextMenuInteraction(
    _ interaction: UIContextMenuInteraction,
    configuration: UIContextMenuConfiguration,
    highlightPreviewForItemWithIdentifier identifier: NSCopying
  ) -> UITargetedPreview? {
    roundedPreview()
  }

  func contextMenuInteraction(
    _ interaction: UIContextMenuInteraction,
    configuration: UIContextMenuConfiguration,
    dismissalPreviewForItemWithIdentifier identifier: NSCopying
  ) -> UITargetedPreview? {
    roundedPreview()
  }

  private func roundedPreview() -> UITargetedPreview? {
    // The preview of a view that has left its window would end the application.
    guard window != nil else {
      return nil
    }
    let parameters = UIPreviewParameters()
    parameters.backgroundColor = .clear
    parameters.visiblePath = UIBezierPath(roundedRect: bounds, cornerRadius: previewRadius)
    return UITargetedPreview(view: self, parameters: parameters)
  }

  /// A release has the file in its bundle; a development build waits for its bundler.
  private static func icon(at address: String) -> UIImage? {
    guard let url = URL(string: address), let data = try? Data(contentsOf: url), let image = UIImage(data: data) else {
      return nil
    }
    let frame = CGRect(x: 0, y: 0, width: 24, height: 24)
    return UIGraphicsImageRenderer(bounds: frame)
      .image { _ in image.draw(in: frame) }
      .withRenderingMode(.alwaysTemplate)
  }
}
