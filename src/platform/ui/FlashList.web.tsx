import { type FlashListProps, FlashList as PlainList } from '@shopify/flash-list';
import type { Ref } from 'react';
import type { FlashListRef } from './FlashList';

// The navigators hide a covered screen with `display: none`. A virtualised list inside then measures its rows as
// 0 high, renders all of them and loses its scroll position.
const rule = document.createElement('style');
rule.textContent = '[data-keeps-layout][style*="display: none"] { display: flex !important; visibility: hidden }';
document.head.append(rule);

function keepLayout(marker: HTMLElement | null) {
  for (let ancestor = marker?.parentElement; ancestor; ancestor = ancestor.parentElement) {
    // Only screens have their display set inline.
    if (ancestor.style.display) ancestor.dataset.keepsLayout = '';
  }
}

export function FlashList<Row>(props: FlashListProps<Row> & { ref?: Ref<FlashListRef<Row>> }) {
  return (
    <>
      {/* Before the list, so that its ref is called before the list first measures. */}
      <span hidden ref={keepLayout} />
      {/* Focusable, so that the keyboard can scroll rows that have no controls. */}
      <PlainList tabIndex={0} {...props} />
    </>
  );
}
