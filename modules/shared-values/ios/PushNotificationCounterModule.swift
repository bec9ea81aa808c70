import ExpoModulesCore

/// Keeps the badge count where the application's extensions read it.
public class PushNotificationCounterModule: Module {
  public func definition() -> ModuleDefinition {
    Name("PushNotificationCounter")

    Function("set") { (group: String, count: Int) in
      UserDefaults(suiteName: group)?.set(count, forKey: "badge-count")
    }

    Function("clear") { (group: String) in
      UserDefaults(suiteName: group)?.removeObject(forKey: "badge-count")
    }
  }
}
