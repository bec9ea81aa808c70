import ExpoModulesCore
import Security

/// Keeps the demo account's token in the keychain that the application shares with its extensions.
public class DemoUserTokenStorageModule: Module {
  public func definition() -> ModuleDefinition {
    Name("DemoUserTokenStorage")

    Function("setDemoUserToken") { (group: String, token: String?) in
      var entry: [CFString: Any] = [
        kSecClass: kSecClassGenericPassword,
        kSecAttrService: "demo-user-token",
        kSecAttrAccessGroup: group
      ]
      SecItemDelete(entry as CFDictionary)
      if let token {
        entry[kSecValueData] = Data(token.utf8)
        // Pushes also come while the phone is locked.
        entry[kSecAttrAccessible] = kSecAttrAccessibleAfterFirstUnlock
        SecItemAdd(entry as CFDictionary, nil)
      }
    }
  }
}
