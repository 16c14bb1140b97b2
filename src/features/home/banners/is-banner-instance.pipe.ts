import { Pipe, type PipeTransform } from '@angular/core';
import { Banner } from '@core/records/banner';

@Pipe({ name: 'isBannerInstance' })
export class IsBannerInstancePipe implements PipeTransform {
  transform(value: unknown): value is Banner {
    return value instanceof Banner;
  }
}
