import { scriptJson } from '@/platform/webView/pageText';

/** A script that sets an element's text, never its markup. A page without the element stays as it is. */
export const setElementText = (id: string, text: string) =>
  `(function (element) { if (element) element.textContent = ${scriptJson(text)}; })(document.getElementById(${scriptJson(id)}));`;
