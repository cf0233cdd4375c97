package com.ovtc.android.plinth

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.net.Inet6Address
import java.net.InetAddress
import java.util.concurrent.TimeUnit
import okhttp3.Dns
import okhttp3.OkHttpClient
import okhttp3.Request
import okhttp3.RequestBody
import okio.BufferedSink

/**
 * Android's own client waits for ever, and after a dead zone goes on using the dead connection. The app's timers end its
 * requests, but they stand still while another app is in front. Only silence counts: a long document may take its time on
 * a weak network. The viewer of documents asks for no limit, so an interceptor sets it.
 */
object ShellClient : OkHttpClientFactory {
  override fun createNewNetworkModuleClient(): OkHttpClient =
    OkHttpClientProvider.createClientBuilder()
      .pingInterval(10, TimeUnit.SECONDS)
      .writeTimeout(2, TimeUnit.MINUTES)
      .dns(OldAddressesFirst)
      .addInterceptor { it.withReadTimeout(2, TimeUnit.MINUTES).proceed(keptFromRepeating(it.request())) }
      .build()
}

/** The addresses are tried one after another, and a newer one that leads nowhere would take a request's whole time. */
private object OldAddressesFirst : Dns {
  override fun lookup(hostname: String): List<InetAddress> =
    Dns.SYSTEM.lookup(hostname).sortedBy { it is Inet6Address }
}

private const val ONCE = "x-once"

/** When the line breaks before the answer, the client sends again by itself. What the app marks may have been done by then. */
private fun keptFromRepeating(request: Request): Request {
  if (request.header(ONCE) == null) return request
  return request.newBuilder()
    .removeHeader(ONCE)
    .method(request.method, request.body?.let { OneShot(it) })
    .build()
}

private class OneShot(private val body: RequestBody) : RequestBody() {
  override fun isOneShot() = true
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}
