import type * as Native from './keepLayout';

// The navigators hide a covered screen with `display: none`. A virtualised list inside then measures its rows as
// 0 high, renders all of them and loses its scroll position.
const rule = document.createElement('style');
rule.textContent = '[data-keeps-layout][style*="display: none"] { display: flex !important; visibility: hidden }';
document.head.append(rule);

export const keepLayout: typeof Native.keepLayout = (view) => {
  if (!(view instanceof HTMLElement)) return;
  for (let ancestor = view.parentElement; ancestor; ancestor = ancestor.parentElement) {
    // Only screens have their display set inline.
    if (ancestor.style.display) ancestor.dataset.keepsLayout = '';
  }
};
