package com.tovalin.app;

import androidx.webkit.WebViewCompat;
import androidx.webkit.WebViewFeature;
import com.facebook.react.ReactPackage;
import com.facebook.react.bridge.ReactApplicationContext;
import com.facebook.react.uimanager.ViewManager;
import com.reactnativecommunity.webview.RNCWebViewManager;
import com.reactnativecommunity.webview.RNCWebViewWrapper;
import java.util.Collections;
import java.util.List;

/**
 * Some pages of the web site speak to the app while they are still loading. The web view of React Native gives them the
 * means with a script of ours, which on Android comes after the page's own. This one, registered in its place, runs it first.
 */
public final class EarlyScripts implements ReactPackage {
  @Override
  public List<ViewManager> createViewManagers(ReactApplicationContext context) {
    return Collections.singletonList(new WebViews());
  }

  private static final class WebViews extends RNCWebViewManager {
    @Override
    public void setInjectedJavaScriptBeforeContentLoaded(RNCWebViewWrapper view, String script) {
      super.setInjectedJavaScriptBeforeContentLoaded(view, script);
      if (script != null && WebViewFeature.isFeatureSupported(WebViewFeature.DOCUMENT_START_SCRIPT)) {
        WebViewCompat.addDocumentStartJavaScript(view.getWebView(), script, Collections.singleton("*"));
      }
    }
  }
}
