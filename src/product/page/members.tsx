import type { ComponentType } from 'react';
import type { Members } from '@/core/navigation/family';
import { useSession } from '@/core/session/session';
import type { Shared } from '@/platform/files/share';
import { MissedSale } from './actions/MissedSale';
import { OmniInventory } from './actions/OmniInventory';
import { StockRequest } from './actions/StockRequest';
import { type DetailsParams, type Lookup, shopLookup, storeLookup, tillLookup } from './lookups';
import type { ProductPage, SectionProps } from './page';
import { igstOnly, totalGst } from './prices';
import { Attributes, Margins, Reviews } from './sections/Facts';
import { ProductTexts, SizeChart } from './sections/Pages';
import { Price, Summary } from './sections/Summary';
import { VariantPicker } from './sections/VariantPicker';
import { barcodeOf } from './variants';

export type Member = {
  lookup: (params: DetailsParams) => Lookup;
  /** Opened from a card instead of a code: it has the bag buttons and each colour's pictures, and reloads on return. */
  inShop?: boolean;
  /** What accompanies the shared picture. Without it there is no share button. */
  shareTexts?: (page: ProductPage, pictureUrl: string) => Shared;
  /** Everything below the pictures. */
  Sections: ComponentType<SectionProps>;
};

export const members: Members<Member> = {
  B2BProductDetails: { lookup: shopLookup, inShop: true, Sections: ShopSections },
  BPMProductDetails: {
    lookup: storeLookup,
    shareTexts: ({ product, variant }, url) => ({
      title: variant?.the_sku,
      subject: variant?.the_sku,
      message: product.the_sku + url,
    }),
    Sections: StoreSections,
  },
  POSProductDetails: {
    lookup: tillLookup,
    shareTexts: (_, url) => ({ title: 'Share product', subject: 'Share Link', message: url }),
    Sections: TillSections,
  },
};

function ShopSections({ page }: SectionProps) {
  const { product, variant } = page;
  const currency = useSession((session) => session.CurrencySymbol);
  const price = <Price currency={currency} amount={variant?.selling_price} mrp={variant?.sku_mrp} />;
  return (
    <>
      <Summary page={page} season={product.season_name} price={price}>
        <MissedSale page={page} productText={product.the_sku_name} />
        <OmniInventory barcode={variant?.the_sku ?? ''} />
        <StockRequest page={page} />
      </Summary>
      <VariantPicker page={page} fillOf={({ code }) => code} sizeChart={<SizeChart url={product.size_chart_url} />} />
      <Margins page={page} currency={currency} gstOf={totalGst} />
      <Attributes attributes={product.attributes.filter(({ name }) => name !== 'Purchase Price')} />
      <ProductTexts page={page} />
      <Reviews page={page} />
    </>
  );
}

function StoreSections({ page }: SectionProps) {
  const { product, variant } = page;
  const currency = product.currency_symbol;
  const barcode = barcodeOf(variant);
  return (
    <>
      <Summary page={page} showsEan price={<Price currency={currency} amount={variant?.sku_mrp} />}>
        <MissedSale page={page} productText={barcode} />
        <OmniInventory barcode={barcode} />
        <StockRequest page={page} />
      </Summary>
      <VariantPicker page={page} sizeChart={<SizeChart url={product.size_chart_url} />} />
      <Margins page={page} currency={currency} gstOf={totalGst} />
      <Attributes attributes={product.attributes} />
      <ProductTexts page={page} />
      <Reviews page={page} />
    </>
  );
}

function TillSections({ page }: SectionProps) {
  const { product, variant } = page;
  const currency = product.currency_symbol;
  const barcode = barcodeOf(variant);
  return (
    <>
      <Summary page={page} price={<Price currency={currency} amount={variant?.sku_mrp} />}>
        <MissedSale page={page} productText={barcode} />
        <OmniInventory barcode={barcode} />
      </Summary>
      <VariantPicker page={page} />
      <Margins page={page} currency={currency} gstOf={igstOnly} />
      <Attributes attributes={product.attributes} />
    </>
  );
}
