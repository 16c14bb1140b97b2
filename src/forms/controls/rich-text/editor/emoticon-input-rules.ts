import { InputRule } from 'prosemirror-inputrules';

/** What stands for each emoji when it is typed. The smile alone keeps the blank behind it. */
const EMOTICONS: Readonly<Record<string, readonly string[]>> = {
  '👍': ['thumbsUp'],
  '😑': ['-___-', '-__-', '-_-'],
  '😂': [":'-)", ":')"],
  '😅': ["':-)", "':-D", "':)", "'=)", "':D", "'=D"],
  '😆': ['>:-)', '>:)', '>;)', '>=)'],
  '😓': ["':-(", "':(", "'=("],
  '😢': [":'-(", ":'(", ';-(', ';('],
  '😠': ['>:-(', '>:(', ':@'],
  '😇': ['O:-)', '0:-3', '0:-)', '0;^)', 'O;-)', '0;-)', 'O:-3', '0:3', '0:)', 'O:)', 'O=)', 'O:3'],
  '😃': [':-D', ':D', '=D'],
  '😉': [';-)', '*-)', ';-]', ';^)', ';)', '*)', ';]', ';D'],
  '😎': ['B-)', '8-)', 'B-D', '8-D', 'B)', '8)'],
  '😘': [':-*', ':^*', ':*', '=*'],
  '🙂 ': [':-)', ':)', '=]', '=)', ':]'],
  '😶': [':-X', ':-#', ':-x', ':X', ':#', '=X', '=x', ':x', '=#'],
  '😣': ['>.<'],
  '😮': [':-O', ':-o', 'O_O', '>:O', ':O', ':o'],
  '😛': [':-P', ':-p', ':-Þ', ':-þ', ':-b', ':P', '=P', ':p', '=p', ':Þ', ':þ', ':b', 'd:'],
  '😜': ['>:P', 'X-P', 'x-p'],
  '😕': ['>:\\', '>:/', ':-/', ':-.', ':/', ':\\', '=/', '=\\', ':L', '=L'],
  '😞': ['>:[', ':-(', ':-[', ':(', ':[', '=('],
  '😵': ['#-)', '%-)', 'X-)', '#)', '%)', 'X)'],
  '💔': ['</3'],
  '😨': ['D:'],
  '😳': [':$', '=$'],
  '❤️': ['<3'],
};

/**
 * Turn emoticons into emoji as soon as a blank follows them. An emoticon may end with a shorter one, so the longer ones
 * come first.
 */
export const EMOTICON_INPUT_RULES: readonly InputRule[] = Object.entries(EMOTICONS)
  .flatMap(([emoji, emoticons]) => emoticons.map((emoticon) => ({ emoji, emoticon })))
  .sort((a, b) => b.emoticon.length - a.emoticon.length)
  .map(({ emoji, emoticon }) => new InputRule(new RegExp(`${escapeForPattern(emoticon)}\\s$`), emoji));

function escapeForPattern(text: string): string {
  return text.replace(/[.*+?^${}()|[\]\\/]/g, '\\$&');
}
