package expo.modules.mailinbox

import android.content.Intent
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Opens the device's mail application where its mails are; a link could only begin a new mail. */
class MailInboxModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("MailInbox")

    AsyncFunction("open") {
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val inbox = Intent.makeMainSelectorActivity(Intent.ACTION_MAIN, Intent.CATEGORY_APP_EMAIL)
      context.startActivity(inbox.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK))
    }
  }
}
