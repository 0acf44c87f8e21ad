/**
 * Runs inside a page in a web view. It wraps `postMessage`, and still looks like the built-in function to scripts that check its
 * text.
 */
export const patchPostMessageJsCode = `(function () {
  var former = window.postMessage;
  var patched = function (message, targetOrigin, transfer) {
    former(message, targetOrigin, transfer);
  };
  patched.toString = function () {
    return String(Object.prototype.hasOwnProperty).replace('hasOwnProperty', 'postMessage');
  };
  window.postMessage = patched;
})();`;
