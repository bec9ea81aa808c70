package expo.modules.launcherbadge

import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import me.leolin.shortcutbadger.ShortcutBadger

/** The number on the icon, on the launchers that draw one. The others ignore it. */
class LauncherBadgeModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("LauncherBadge")

    AsyncFunction("set") { count: Int ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      ShortcutBadger.applyCount(context.applicationContext, count)
    }
  }
}
