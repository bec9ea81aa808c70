package expo.modules.signinwithgoogle

import androidx.credentials.ClearCredentialStateRequest
import androidx.credentials.Credential
import androidx.credentials.CredentialManager
import androidx.credentials.CustomCredential
import androidx.credentials.GetCredentialRequest
import androidx.credentials.exceptions.GetCredentialCancellationException
import androidx.credentials.exceptions.NoCredentialException
import com.google.android.gms.common.ConnectionResult
import com.google.android.gms.common.GoogleApiAvailability
import com.google.android.libraries.identity.googleid.GetGoogleIdOption
import com.google.android.libraries.identity.googleid.GetSignInWithGoogleOption
import com.google.android.libraries.identity.googleid.GoogleIdTokenCredential
import com.google.android.libraries.identity.googleid.GoogleIdTokenParsingException
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record

// The codes that src/platform/googleSignIn knows.
private const val NO_CREDENTIAL = "NO_CREDENTIAL"
private const val UNEXPECTED_TYPE_OF_CREDENTIAL = "UNEXPECTED_TYPE_OF_CREDENTIAL"
private const val USER_CANCELED = "USER_CANCELED"
private const val NO_PLAY_SERVICES = "PLAY_SERVICES_NOT_AVAILABLE"

class SignInOptions : Record {
  @Field
  val webClientId: String? = null

  @Field
  val popUpMode: Boolean = false

  @Field
  val filterByAuthorizedAccounts: Boolean = false
}

/** Google accounts of the system's credential manager. */
class SignInWithGoogleModule : Module() {
  private var options = SignInOptions()

  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val manager
    get() = CredentialManager.create(context)

  override fun definition() = ModuleDefinition {
    Name("SignInWithGoogle")

    AsyncFunction("configure") { given: SignInOptions ->
      options = given
    }

    AsyncFunction("hasPlayServices") {
      val status = GoogleApiAvailability.getInstance().isGooglePlayServicesAvailable(context)
      if (status != ConnectionResult.SUCCESS) {
        throw CodedException(NO_PLAY_SERVICES, "Google Play services answer with $status", null)
      }
    }

    AsyncFunction("signOut") Coroutine { ->
      manager.clearCredentialState(ClearCredentialStateRequest())
    }

    AsyncFunction("signIn") Coroutine { ->
      val account = readAccount(chooseCredential())
      mapOf("idToken" to account.idToken, "givenName" to account.givenName)
    }
  }

  private suspend fun chooseCredential(): Credential {
    val request = GetCredentialRequest.Builder().addCredentialOption(credentialOption()).build()
    try {
      return manager.getCredential(appContext.throwingActivity, request).credential
    } catch (error: GetCredentialCancellationException) {
      throw CodedException(USER_CANCELED, error.message, error)
    } catch (error: NoCredentialException) {
      throw CodedException(NO_CREDENTIAL, error.message, error)
    }
  }

  /** The dialog lets the member add an account; the sheet offers those that the device has. */
  private fun credentialOption() = options.webClientId.orEmpty().let { clientId ->
    if (options.popUpMode) {
      GetSignInWithGoogleOption.Builder(clientId).build()
    } else {
      GetGoogleIdOption.Builder()
        .setServerClientId(clientId)
        .setFilterByAuthorizedAccounts(options.filterByAuthorizedAccounts)
        .build()
    }
  }

  private fun readAccount(credential: Credential): GoogleIdTokenCredential {
    if (credential !is CustomCredential) {
      throw CodedException(UNEXPECTED_TYPE_OF_CREDENTIAL, credential.type, null)
    }
    try {
      return GoogleIdTokenCredential.createFrom(credential.data)
    } catch (error: GoogleIdTokenParsingException) {
      throw CodedException(UNEXPECTED_TYPE_OF_CREDENTIAL, credential.type, error)
    }
  }
}
