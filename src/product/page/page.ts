import type { ProductDetailsRecord } from './product';
import type { Choice, Variant } from './variants';

/** What the sections of the product details render and act on. */
export type ProductPage = {
  product: ProductDetailsRecord;
  choices: Choice[];
  variant: Variant | undefined;
  pictures: string[];
  onChoose: (choice: Choice) => void;
};

export type SectionProps = { page: ProductPage };
