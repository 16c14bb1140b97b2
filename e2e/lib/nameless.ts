import type { CDPSession, Page } from 'playwright-core';
import { readTranslations } from '../../tools/translations.ts';

const BUTTONS = ['button', 'link', 'checkbox', 'switch', 'menuitem'];
const NAMED = [...BUTTONS, 'tab', 'radio', 'textbox', 'searchbox', 'combobox', 'slider', 'image'];

const OWN_WORDS = new Set([...readTranslations().values()].map(({ en }) => en));

/**
 * What a screen reader leaves open on the page as it is now: buttons, fields and pictures that the browser has no name for,
 * and buttons that sound alike in several rows of a list. A person's name says in every row where it leads; words of the
 * app's own, such as "Delete", don't.
 */
export async function findNameless(page: Page, { mayRowsSoundAlike = false } = {}): Promise<string[]> {
  const session = await page.context().newCDPSession(page);
  const { nodes } = await session.send('Accessibility.getFullAXTree');
  const heard = new Set<string>();
  const findings = new Set<string>();
  for (const { ignored, role, name, description, backendDOMNodeId } of nodes) {
    if (ignored || !NAMED.includes(role?.value)) continue;
    const words = [name?.value, description?.value].filter(Boolean).join(', ');
    const isVague = BUTTONS.includes(role?.value) && OWN_WORDS.has(words.replace(/\d+/g, '').trim());
    if (name?.value && (mayRowsSoundAlike || !isVague)) continue;
    const button = `"${words}": ${await placeOf(session, backendDOMNodeId)}`;
    if (!name?.value) findings.add(`without a name: ${button}`);
    else if (heard.has(button)) findings.add(`in several rows: ${button}`);
    heard.add(button);
  }
  await session.detach();
  return [...findings];
}

/** The elements around it, the same in each row of a list. */
async function placeOf(session: CDPSession, backendNodeId?: number): Promise<string> {
  const { object } = await session.send('DOM.resolveNode', { backendNodeId });
  const { result } = await session.send('Runtime.callFunctionOn', {
    functionDeclaration: String(pathTo),
    objectId: object.objectId,
    returnByValue: true,
  });
  return String(result.value);
}

/** Runs in the browser. */
function pathTo(this: Element): string {
  const parent = this.parentElement ?? (this.getRootNode() as ShadowRoot).host;
  return parent ? `${this.localName} < ${pathTo.call(parent)}` : this.localName;
}
