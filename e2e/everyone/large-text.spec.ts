import assert from 'node:assert/strict';
import { journey } from '../lib/journey.ts';
import { findMisfits } from './find-misfits.ts';
import { WALKS } from './screens.ts';

const WIDTHS = [390, 320];

for (const [name, { options, visit }] of Object.entries(WALKS))
  journey(`${name} fits with texts at twice their size`, options, async (stage) => {
    const { page } = stage;
    // As the phone's own setting does it: everything measured in rem grows.
    await page.addInitScript(() => {
      const enlarge = () => document.documentElement.style.setProperty('font-size', '200%');
      document.addEventListener('readystatechange', enlarge, { once: true });
    });
    const findings: string[] = [];
    await visit(stage, async (screen) => {
      for (const width of WIDTHS) {
        await page.setViewportSize({ width, height: 844 });
        for (const misfit of await findMisfits(page)) findings.push(`${screen}, ${width} px: ${misfit}`);
      }
    });
    assert.deepEqual(findings, []);
  });
