import { BooleanValueComponent } from '@kit/boolean-value/boolean-value.component';
import { DateValueComponent } from '@kit/date-value/date-value.component';
import type { DynamicComponentSource } from '@kit/dynamic-content/dynamic-component-data';
import { NumberValueComponent } from '@kit/number-value/number-value.component';
import { TemplateRefValueComponent } from '@kit/template-ref-value/template-ref-value.component';
import { TextValueComponent } from '@kit/text-value/text-value.component';

/** How the value lists of the app's pages show the values of each type. */
export const dynamicValueListComponents: Readonly<Record<string, DynamicComponentSource>> = {
  text: { component: TextValueComponent },
  number: { component: NumberValueComponent },
  boolean: { component: BooleanValueComponent },
  date: { component: DateValueComponent },
  amount: () =>
    import('@features/payments/amounts/amount-value.component').then((m) => ({ component: m.AmountValueComponent })),
  enumeratorValue: () =>
    import('@features/enumerators/elements/enumerator-value.component').then((m) => ({
      component: m.EnumeratorValueComponent,
    })),
  fullAddress: () =>
    import('@kit/full-address-value/full-address-value.component').then((m) => ({
      component: m.FullAddressValueComponent,
    })),
  externalLink: () =>
    import('@kit/external-link-value/external-link-value.component').then((m) => ({
      component: m.ExternalLinkValueComponent,
    })),
  templateRef: { component: TemplateRefValueComponent },
  realPlace: () =>
    import('@features/places/elements/real-place-value.component').then((m) => ({
      component: m.RealPlaceValueComponent,
    })),
};
