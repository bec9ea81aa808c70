package expo.modules.mainactivity

import android.app.Activity
import android.app.Application
import android.os.Bundle
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val STATE_EVENT = "androidMainActivityState"

/**
 * Tells the script when the main activity stops, pauses and resumes. The framework's own application
 * state calls a paused activity, which is still seen behind a dialog, "background".
 */
class MainActivityModule : Module() {
  private val observer = object : Application.ActivityLifecycleCallbacks {
    override fun onActivityResumed(activity: Activity) = report(activity, "resume")

    override fun onActivityPaused(activity: Activity) = report(activity, "pause")

    override fun onActivityStopped(activity: Activity) = report(activity, "stop")

    override fun onActivityCreated(activity: Activity, savedInstanceState: Bundle?) = Unit

    override fun onActivityStarted(activity: Activity) = Unit

    override fun onActivitySaveInstanceState(activity: Activity, outState: Bundle) = Unit

    override fun onActivityDestroyed(activity: Activity) = Unit
  }

  private val application
    get() = appContext.reactContext?.applicationContext as? Application

  override fun definition() = ModuleDefinition {
    Name("MainActivity")

    Events(STATE_EVENT)

    OnCreate {
      application?.registerActivityLifecycleCallbacks(observer)
    }

    OnDestroy {
      application?.unregisterActivityLifecycleCallbacks(observer)
    }
  }

  /** Pickers and sign-in pages are activities of their own. */
  private fun report(activity: Activity, state: String) {
    if (activity.javaClass.simpleName == "MainActivity") {
      sendEvent(STATE_EVENT, mapOf("state" to state))
    }
  }
}
