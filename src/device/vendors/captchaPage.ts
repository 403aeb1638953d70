import type { CaptchaRequest } from './captcha';

/** How long the customer sees the captcha's tick before the page closes, in milliseconds. */
const TICK_IN_SIGHT = 1500;

/** The page around the captcha service's widget. It posts the result of `Captcha.show`. */
export const captchaPage = ({ siteKey, language }: CaptchaRequest) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 0; height: 100vh; display: flex; align-items: center; justify-content: center }
  #around { position: fixed; inset: 0 }
  #widget { position: relative }
</style>
<body>
<!-- On an iPhone the body gets no clicks, so this element takes them. -->
<div id="around" onclick="answer('cancel')"></div>
<div id="widget"></div>
<script>
  function answer(text) { window.ReactNativeWebView.postMessage(text); }
  function draw() {
    grecaptcha.render('widget', {
      sitekey: "${encodeURIComponent(siteKey)}",
      callback: function (token) { setTimeout(answer, ${TICK_IN_SIGHT}, token); },
      'expired-callback': function () { answer('expired'); },
      'error-callback': function () { answer('error'); }
    });
  }
</script>
<script async onerror="answer('error')"
  src="https://www.google.com/recaptcha/api.js?onload=draw&render=explicit&hl=${encodeURIComponent(language)}"></script>
</body>`;
