package com.ovtc.android.plinth

import android.os.SystemClock
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.IOException
import java.net.Inet6Address
import java.net.InetAddress
import java.net.ProtocolException
import java.util.concurrent.TimeUnit
import okhttp3.ConnectionPool
import okhttp3.Dns
import okhttp3.Interceptor
import okhttp3.OkHttpClient
import okhttp3.Response
import okhttp3.internal.http2.ConnectionShutdownException
import okhttp3.internal.http2.ErrorCode
import okhttp3.internal.http2.StreamResetException

/**
 * The HTTP client behind `fetch`, pictures and react-native-pdf's downloads. (expo-file-system sends photos by its own.)
 * React Native's, which it replaces, has no time limits, and after a dead zone goes on using the dead connection; the app's
 * timers can't end such a request while they stand still in the background. These limits end it only after a time in which
 * nothing arrives: a long document may take long on a weak network.
 */
object ShellClient : OkHttpClientFactory {
  override fun createNewNetworkModuleClient(): OkHttpClient {
    val connections = ConnectionPool()
    return OkHttpClientProvider.createClientBuilder()
      .pingInterval(10, TimeUnit.SECONDS) // finds dead connections, where the server speaks HTTP/2
      .writeTimeout(2, TimeUnit.MINUTES)
      .dns(IPv4First)
      .connectionPool(connections)
      .addInterceptor(FreshAfterPause(connections))
      // The client's own read limit would not do: react-native-pdf switches it off for its downloads.
      .addInterceptor { it.withReadTimeout(2, TimeUnit.MINUTES).proceed(it.request()) }
      .addNetworkInterceptor(Once)
      .build()
  }
}

/** A host's addresses are tried one after another: an IPv6 one that leads nowhere would take a request's whole time. */
private object IPv4First : Dns {
  override fun lookup(hostname: String): List<InetAddress> =
    Dns.SYSTEM.lookup(hostname).sortedBy { it is Inet6Address }
}

/**
 * The header by which `services/request/client.ts` marks a request that changes records: it must not be sent twice. `Once`
 * takes it off before the request leaves the phone.
 */
private const val ONCE = "x-once"

/**
 * While a phone sleeps its connections die unnoticed, and the first request on such a one is lost: so after a pause the idle
 * ones are closed, and the request opens a new one.
 */
private class FreshAfterPause(private val connections: ConnectionPool) : Interceptor {
  @Volatile private var lastUse = 0L

  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    // OkHttp tests an idle connection before it uses it, but not for a GET, which it would just send again. Some GETs change
    // records, too: those are marked, so not sent again, and may only use a connection that was in use just now.
    val longest = if (request.method == "GET" && request.header(ONCE) != null) 5_000 else 60_000
    if (SystemClock.elapsedRealtime() - lastUse > longest) connections.evictAll() // only the idle ones
    try {
      return chain.proceed(request)
    } finally {
      lastUse = SystemClock.elapsedRealtime()
    }
  }
}

/**
 * When the connection breaks before the answer, OkHttp sends a request again by itself. The server may have done by then
 * what it asks, and an order would be there twice: so a marked one goes again only if the server has refused to look at it.
 */
private object Once : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    if (request.header(ONCE) == null) return chain.proceed(request)
    try {
      return chain.proceed(request.newBuilder().removeHeader(ONCE).build())
    } catch (failure: IOException) {
      val isUnseen = failure is ConnectionShutdownException ||
        failure is StreamResetException && failure.errorCode == ErrorCode.REFUSED_STREAM
      // After this kind of failure OkHttp never tries again.
      throw if (isUnseen) failure else ProtocolException(failure.message).apply { initCause(failure) }
    }
  }
}
