/**
 * To be run inside a page that a web view shows: its messages keep passing through the former
 * `postMessage`, and scripts that test for the built-in one by its text still find it.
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
