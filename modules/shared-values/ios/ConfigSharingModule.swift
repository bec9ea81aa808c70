import ExpoModulesCore

/// Leaves configuration values where the application's extensions read them.
public class ConfigSharingModule: Module {
  public func definition() -> ModuleDefinition {
    Name("ConfigSharingModule")

    Function("set") { (name: String, text: String) in
      let group = Bundle.main.object(forInfoDictionaryKey: "OrvelAppGroup") as? String
      UserDefaults(suiteName: group)?.set(text, forKey: name)
    }
  }
}
