import { colors, FontSize, space } from '@/core/theme';

const textStyle = `<style>
body { margin: ${space(4)}px; font: ${FontSize.l}px/1.5 Roboto, system-ui, sans-serif; color: ${colors.text}; }
img { max-width: 100%; }
</style>`;

/** A fragment gets the app's type and margins; a whole document brings its own. */
export const styledHtml = (html: string) => (/<(!doctype|html)\b/i.test(html) ? html : textStyle + html);
