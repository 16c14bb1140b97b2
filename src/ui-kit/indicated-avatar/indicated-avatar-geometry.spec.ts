import type { TemplateRef } from '@angular/core';
import { indicatedAvatarGeometry } from './indicated-avatar-geometry';
import type { IndicatedAvatarOptions } from './indicated-avatar-options';

const content = {} as TemplateRef<unknown>;

it.each<[string, IndicatedAvatarOptions, object]>([
  [
    'half a ring around a medium avatar',
    { avatar: { content }, progressBar: { percent: 50 } },
    { frame: 36, radius: 16.5, contentSize: 32, contentOffset: 2, dash: expect.closeTo(51.84, 2) },
  ],
  ['a small avatar without a ring', { avatar: { content, size: 'small' } }, { contentSize: 28, contentOffset: 0 }],
  ['an empty ring', { avatar: { content }, progressBar: { percent: 0 } }, { contentOffset: 2, dash: 0 }],
])('indicatedAvatarGeometry of %s', (_, options, expected) => {
  expect(indicatedAvatarGeometry(options, true)).toMatchObject(expected);
});
