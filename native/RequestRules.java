package com.tovalin.app;

import com.facebook.react.modules.network.NetworkingModule;
import com.facebook.react.modules.network.OkHttpClientProvider;
import java.io.IOException;
import java.util.concurrent.TimeUnit;
import okhttp3.HttpUrl;
import okhttp3.Interceptor;
import okhttp3.MediaType;
import okhttp3.Request;
import okhttp3.RequestBody;
import okhttp3.Response;
import okio.BufferedSink;

/** What Android's HTTP client would do by itself with the app's requests, and must not. */
public final class RequestRules {
  /**
   * Seconds without an answer after which a load and a submit end, shortly before the app would end them. A connection
   * can die unnoticed, and only after a time-out of its own does the client stop using it: if the app ends a request,
   * all later ones go the same way and are never answered.
   */
  private static final int LOAD = 25;

  private static final int SUBMIT = 55;

  public static void install() {
    // this builder has no cache, which would keep the answers in files, and may give those to one user to the next
    OkHttpClientProvider.setOkHttpClientFactory(
        () -> OkHttpClientProvider.createClientBuilder().readTimeout(LOAD, TimeUnit.SECONDS).build());
    NetworkingModule.setCustomClientBuilder(
        builder -> builder.addInterceptor(RequestRules::sendOnce).addNetworkInterceptor(RequestRules::stayWithHost));
  }

  /**
   * It sends a request again when the connection breaks before the answer.
   * An order or a transfer may have arrived by then, so what has a body goes out once.
   */
  static Response sendOnce(Interceptor.Chain chain) throws IOException {
    Request request = chain.request();
    RequestBody body = request.body();
    if (body == null) return chain.proceed(request);
    return chain
        .withReadTimeout(SUBMIT, TimeUnit.SECONDS)
        .proceed(request.newBuilder().method(request.method(), new Once(body)).build());
  }

  /** It follows a redirect to another host, and all tokens but the first go along. Without an address it stays. */
  static Response stayWithHost(Interceptor.Chain chain) throws IOException {
    Response response = chain.proceed(chain.request());
    HttpUrl from = chain.request().url();
    HttpUrl to = from.resolve(response.header("Location", ""));
    boolean stays =
        to == null || to.scheme().equals(from.scheme()) && to.host().equals(from.host()) && to.port() == from.port();
    return stays ? response : response.newBuilder().removeHeader("Location").build();
  }

  private static final class Once extends RequestBody {
    private final RequestBody body;

    Once(RequestBody body) {
      this.body = body;
    }

    @Override
    public boolean isOneShot() {
      return true;
    }

    @Override
    public MediaType contentType() {
      return body.contentType();
    }

    @Override
    public long contentLength() throws IOException {
      return body.contentLength();
    }

    @Override
    public void writeTo(BufferedSink sink) throws IOException {
      body.writeTo(sink);
    }
  }
}
