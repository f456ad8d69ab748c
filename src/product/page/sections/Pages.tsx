import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StatusStringConsts } from '@/core/constants/enums';
import { Panel } from '@/core/modals/Panel';
import { colors, space, touch } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { isWebAddress } from '@/platform/links';
import { styledHtml } from '@/platform/webView/styledHtml';
import { WebPage } from '@/platform/webView/webPage';
import type { SectionProps } from '../page';

/** The description and the specification: the beginning of each, and all of it behind "more". */
export function ProductTexts({ page: { product } }: SectionProps) {
  return (
    <>
      <ProductText title="DESCRIPTION" html={product.the_sku_description} />
      <ProductText title="SPECIFICATION" html={product.product_specifications} />
    </>
  );
}

function ProductText({ title, html }: { title: string; html: string }) {
  if (!html) return null;
  const text = <WebPage html={styledHtml(html)} scripts={false} scaleToFit={false} />;
  return (
    <Card style={styles.card}>
      <View style={styles.heading}>
        <Text role="heading" variant="title" style={styles.grow}>
          {title}
        </Text>
        <PanelLink text="more" label={`more, ${title}`} title={title}>
          {text}
        </PanelLink>
      </View>
      <View style={styles.preview}>{text}</View>
    </Card>
  );
}

export function SizeChart({ url }: { url: string }) {
  return (
    <PanelLink text="SIZE CHART" title="Size Chart">
      {isWebAddress(url) ? (
        <ChartPage url={url} />
      ) : (
        <Message icon="resize-outline" text="This product has no size chart" />
      )}
    </PanelLink>
  );
}

function ChartPage({ url }: { url: string }) {
  const [hasFailed, setFailed] = useState(false);
  if (!hasFailed) return <WebPage uri={url} onError={() => setFailed(true)} />;
  return <LoadingOrError message={StatusStringConsts.networkErrorMessage} onRetry={() => setFailed(false)} />;
}

interface PanelLinkProps {
  text: string;
  label?: string;
  /** Of the panel that the link opens. */
  title: string;
  children: ReactNode;
}

function PanelLink({ text, label, title, children }: PanelLinkProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Touchable aria-label={label} onPress={() => setOpen(true)} style={styles.link}>
        <Text tone="brand" strong>
          {text}
        </Text>
      </Touchable>
      <Panel visible={isOpen} title={title} onClose={() => setOpen(false)}>
        <View style={styles.sheet}>{children}</View>
      </Panel>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0 },
  heading: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  /** The page's own top margin and five lines of its text. */
  preview: { height: space(4) + 5 * 24, marginHorizontal: -space(4) },
  /** A full touch target that doesn't make its row taller. */
  link: { minHeight: touch.min, justifyContent: 'center', margin: -space(3), paddingHorizontal: space(3) },
  sheet: { flex: 1, backgroundColor: colors.card },
});
