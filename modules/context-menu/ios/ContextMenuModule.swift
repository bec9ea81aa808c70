import ExpoModulesCore

struct ContextMenuItem: Record {
  @Field var title: String = ""
  /// The address of a picture that came with the script.
  @Field var icon: String = ""
}

public class ContextMenuModule: Module {
  public func definition() -> ModuleDefinition {
    Name("ContextMenu")

    View(ContextMenuView.self) {
      Events("onOpen", "onChoose")

      Prop("items") { (view: ContextMenuView, items: [ContextMenuItem]) in
        view.items = items
      }

      Prop("cornerRadius") { (view: ContextMenuView, radius: Double) in
        view.previewRadius = CGFloat(radius)
      }
    }
  }
}
