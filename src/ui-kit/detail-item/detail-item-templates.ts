import { Directive, TemplateRef, inject } from '@angular/core';

@Directive()
abstract class DetailItemTemplateDirective {
  readonly template = inject<TemplateRef<void>>(TemplateRef);
}

/** Marks what stands at the start of a `qor-detail-item`. */
@Directive({ selector: '[qorDetailItemThumbnail]' })
export class DetailItemThumbnailDirective extends DetailItemTemplateDirective {}

@Directive({ selector: '[qorDetailItemContent]' })
export class DetailItemContentDirective extends DetailItemTemplateDirective {}

/** Marks what stands below the content, over the full width. */
@Directive({ selector: '[qorDetailItemFooter]' })
export class DetailItemFooterDirective extends DetailItemTemplateDirective {}

/** Marks what stands below the row and leads elsewhere than the row itself. */
@Directive({ selector: '[qorDetailItemLinks]' })
export class DetailItemLinksDirective extends DetailItemTemplateDirective {}

/** Marks the actions (`ion-item-option`) that sliding the row uncovers. */
@Directive({ selector: '[qorDetailItemSwipeActions]' })
export class DetailItemSwipeActionsDirective extends DetailItemTemplateDirective {}
