import type { Screens } from '@/core/navigation/navigation';

export type MessageContent = { as: 'pdf' | 'page' | 'picture' | 'html' | 'nothing'; source: string };

const kinds = { pdf: 1, web: 2, html: 3 };

/** How to render a message. Pictures and web pages share a type; only the URL tells them apart. */
export function messageContent({
  newsmode,
  newsmodeUrl: source = '',
  previewType,
}: Omit<Screens['BPMDashboardMessages'], 'dataRow'>): MessageContent {
  const kind = previewType ? kinds[previewType] : newsmode;
  if (kind === kinds.pdf) return { as: 'pdf', source };
  if (kind === kinds.web) return { as: /\.(png|jpg|jpeg)/.test(source) ? 'picture' : 'page', source };
  return { as: kind === kinds.html ? 'html' : 'nothing', source };
}
