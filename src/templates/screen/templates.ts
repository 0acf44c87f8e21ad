import type { ComponentType } from 'react';
import { ContentTemplate } from '../content/ContentTemplate';
import { IntroTemplate } from '../content/IntroTemplate';
import { VizItemListTemplate } from '../content/VizItemListTemplate';
import type { TemplateProps } from '../description/configuration';
import { CalendarDateSelection } from '../forms/CalendarDateSelection';
import { ClassicFormTemplate } from '../forms/ClassicFormTemplate';
import { DocumentListTemplate } from '../forms/DocumentListTemplate';
import { FormVIZTemplate } from '../forms/FormVIZTemplate';
import { GridListTemplate } from '../lists/GridListTemplate';
import { HeaderListTemplate } from '../lists/HeaderListTemplate';
import { MonthPeriodCarousel } from '../lists/MonthPeriodCarousel';
import { DeliveryDetailsTemplate } from '../purchase/DeliveryDetailsTemplate';
import { PaymentModeTemplate } from '../purchase/PaymentModeTemplate';
import { ProductListTemplate } from '../purchase/ProductListTemplate';

/** The component for each template, by `parameters.name`. */
export const templates: Record<string, ComponentType<TemplateProps>> = {
  IntroVIZ: IntroTemplate,
  ContentVIZ: ContentTemplate,
  ItemListVIZ: VizItemListTemplate,
  FormVIZ: FormVIZTemplate,
  Form: ClassicFormTemplate,
  CalendarDateSelection,
  DocumentList: DocumentListTemplate,
  GridList: GridListTemplate,
  HeaderList: HeaderListTemplate,
  MonthPeriodCarousel,
  PaymentMode: PaymentModeTemplate,
  ProductList: ProductListTemplate,
  DeliveryDetails: DeliveryDetailsTemplate,
};
