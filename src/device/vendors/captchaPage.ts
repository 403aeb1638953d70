import type { CaptchaRequest } from './captcha';

/** In milliseconds. */
const TICK_IN_SIGHT = 1500;

/** The page around the captcha service's widget. It posts one of the answers of `Captcha.show`. */
export const captchaPage = ({ siteKey, language }: CaptchaRequest) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 0; height: 100vh; display: flex; align-items: center; justify-content: center }
  #around { position: fixed; inset: 0 }
  #widget { position: relative }
</style>
<body>
<!-- The body itself gets no click on an iPhone. -->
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
