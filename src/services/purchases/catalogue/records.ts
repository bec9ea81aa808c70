import type {ServerProduct} from '@/api';

export type MallCatalogueItem = Omit<ServerProduct, 'methods' | 'meta'> & {
  methods?: string[];
  meta?: Partial<ServerProduct['meta']>;
};

export type CountryTax = {rate: number; abbreviation: string};

export type MallPrice = {
  includingTax: number;
  currency: string;
  tax?: CountryTax;
  /** From here on the store's, which is what it charges. This one is formatted. */
  localizedIncludingTax?: string;
  localizedPrice?: number;
  localizedCurrency?: string;
  introductoryPrice?: number;
};

/** Years are held as months; a week has 0 months. */
export type PackagePeriod = Partial<
  Record<'years' | 'months' | 'days' | 'hours' | 'minutes' | 'seconds', number>
>;

/** One of the three; with none it is a trial of unknown length. */
export type TrialPeriod = {days?: number; months?: number; years?: number};

type Goods = {
  /** Voziz. */
  creditsAmount: number;
  hasSpecialOffer: boolean;
  containsMembership: boolean;
  price: MallPrice;
};

export type MallPackage = Goods & {
  mostPopular?: boolean;
  period?: PackagePeriod;
  discountPercentage?: number;
};

/** One way to buy a package. */
export type MallInvoice = Goods & {
  sku: string;
  method: string;
  recurringPrice?: MallPrice;
  tags?: string[];
  trialPeriod?: TrialPeriod;
  offerToken?: string;
  localizedTitle?: string;
};

export type StockEntry<Package = MallPackage> = [Package, MallInvoice[]];
