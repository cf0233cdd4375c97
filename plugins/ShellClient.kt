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
 * React Native's client has no time limits, and after a dead zone goes on using the dead connection. The app's own timers
 * stand still in the background. These limits end a request only after a time in which nothing arrives: a long document may
 * take long on a weak network. Downloads of react-native-pdf switch the read limit off, so an interceptor sets it again.
 */
object ShellClient : OkHttpClientFactory {
  override fun createNewNetworkModuleClient(): OkHttpClient {
    val lines = ConnectionPool()
    return OkHttpClientProvider.createClientBuilder()
      .pingInterval(10, TimeUnit.SECONDS)
      .writeTimeout(2, TimeUnit.MINUTES)
      .dns(OldAddressesFirst)
      .connectionPool(lines)
      .addInterceptor(Rested(lines))
      .addInterceptor { it.withReadTimeout(2, TimeUnit.MINUTES).proceed(it.request()) }
      .addNetworkInterceptor(Once)
      .build()
  }
}

/** A host's addresses are tried one after another: an IPv6 one that leads nowhere would take a request's whole time. */
private object OldAddressesFirst : Dns {
  override fun lookup(hostname: String): List<InetAddress> =
    Dns.SYSTEM.lookup(hostname).sortedBy { it is Inet6Address }
}

/** What the app marks by this must not be sent again. The mark itself never leaves the phone. */
private const val ONCE = "x-once"

/** While a phone sleeps its connections die unnoticed, and the first request on such a one is lost. */
private class Rested(private val lines: ConnectionPool) : Interceptor {
  @Volatile private var lastUse = 0L

  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    // The client looks whether an older connection still stands, but not for a GET: that it would just send again.
    val longest = if (request.method == "GET" && request.header(ONCE) != null) 5_000 else 60_000
    if (SystemClock.elapsedRealtime() - lastUse > longest) lines.evictAll() // but for those that are in use
    try {
      return chain.proceed(request)
    } finally {
      lastUse = SystemClock.elapsedRealtime()
    }
  }
}

/**
 * When the line breaks before the answer, the client sends again by itself. What the app marks may have been done by then,
 * unless the server has refused to look at it.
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
      // The one kind after which the client never tries again.
      throw if (isUnseen) failure else ProtocolException(failure.message).apply { initCause(failure) }
    }
  }
}
