package com.tovalin.app;

import com.facebook.react.modules.network.NetworkingModule;
import java.io.IOException;
import okhttp3.Interceptor;
import okhttp3.MediaType;
import okhttp3.Request;
import okhttp3.RequestBody;
import okhttp3.Response;
import okio.BufferedSink;

/**
 * Android's HTTP client sends a request again by itself when the connection breaks before the answer.
 * An order or a transfer may have arrived by then, so what has a body goes out once.
 */
public final class SendOnce implements Interceptor {
  public static void install() {
    NetworkingModule.setCustomClientBuilder(builder -> builder.addInterceptor(new SendOnce()));
  }

  @Override
  public Response intercept(Chain chain) throws IOException {
    Request request = chain.request();
    RequestBody body = request.body();
    return chain.proceed(body == null ? request : request.newBuilder().method(request.method(), new Once(body)).build());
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
