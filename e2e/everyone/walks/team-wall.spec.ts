import { sees, visible } from '../../lib/journey.ts';
import { button, closeDialog, closeMenu, dialogStands, menuStands, tab, tap } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

const POSTS = '/in-club/boards/teams/5/posts';

walk('a post and what is said about it', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open(`${POSTS}/19`);
  await sees(page, 'Margherita');
  await look('poll');
  await visible(page, '30 votes').tap();
  await dialogStands(page);
  await sees(page, /Didn't vote/);
  await look('results of a poll');
  await closeDialog(page);

  await open(`${POSTS}/20#comments`);
  await sees(page, /2 replies/);
  await visible(page, '2 replies').tap();
  await sees(page, /My machine thanks you/);
  await look('comments with answers');
  await page.locator('.touched').getByText('Edit').tap();
  await page.locator('qor-reply-update-form [contenteditable=true]').waitFor();
  await look('a comment that is changed');

  await open(`${POSTS}/18`);
  await page.locator('qor-gallery-preview button').first().tap();
  await page.locator('.swiper-slide-active img').waitFor();
  await look('a picture of the gallery');
  await button(page, 'Close').tap();
  await page.locator('qor-gallery-content').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Post', exact: true }).tap();
  await menuStands(page);
  await look('menu of a post');
  await closeMenu(page);

  await open(`${POSTS}/23#attachments`);
  await sees(page, 'Child protection');
  await look('attachments of a post');
  await tab(page, 'Comments').tap();
  await sees(page, 'Comments are disabled');
  await look('comments that are closed');
});

walk('writing a post', { signedIn: 'bob' }, async ({ page, open }, look) => {
  await open('/in-club/boards/drafts/posts');
  await sees(page, 'Who brings what on Sunday?');
  await look('posts in progress');
  await tap(page, 'Continue');
  await dialogStands(page);
  await page.getByPlaceholder('Type an option').nth(2).waitFor();
  await button(page, 'Add gallery').tap();
  await button(page, 'Add documents or external attachments').tap();
  await sees(page, 'Upload file');
  await look('form for a post');
});

walk('the beginning of a post', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open('/in-club/boards/teams/5');
  await page.getByRole('button', { name: 'New post' }).click();
  await page.getByLabel('Title').waitFor();
  await dialogStands(page);
  await look('empty form');
  await button(page, 'Add poll').click();
  await button(page, 'Add another').waitFor();
  await tap(page, 'Create');
  await sees(page, /This item is required/);
  await look('poll with mistakes');
});
