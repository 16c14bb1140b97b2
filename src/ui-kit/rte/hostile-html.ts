/** Attacks that have worked on other apps, by what they try. Tests and the gallery show them harmless. */
export const HOSTILE_HTML: Readonly<Record<string, string>> = {
  'a script': '<script>alert(1)</script>',
  'a script in two halves': '<scr<script>ipt>alert(1)</scr</script>ipt>',
  'an image that fails': '<img src="x" onerror="alert(1)">',
  'a handler without blanks and quotes': '<img/src/onerror=alert(1)>',
  'a section that opens by itself': '<details open ontoggle="alert(1)">More</details>',
  'a field that takes the focus': '<input autofocus onfocus="alert(1)">',
  'a broken video': '<video><source onerror="alert(1)"></video>',
  'an animation': '<svg><animate onbegin="alert(1)" attributeName="x" dur="1s"></svg>',
  'a drawing with a script':
    '<svg><script>alert(1)</script><a xlink:href="javascript:alert(1)"><text y="20">tap</text></a></svg>',
  'a drawing from elsewhere': '<svg><use href="data:image/svg+xml,<svg id=x onload=alert(1) />#x"></svg>',
  'a script address': '<a href="javascript:alert(1)">tap</a>',
  'a script address behind a tab': '<a href="java&#x09;script:alert(1)">tap</a>',
  'a script address behind a control character': '<a href="&#1;javascript:alert(1)">tap</a>',
  'a script address in capitals': '<a href="JaVaScRiPt:alert(1)">tap</a>',
  'an address that holds a page': '<a href="data:text/html,<script>alert(1)</script>">tap</a>',
  'an old script address': '<a href="vbscript:msgbox(1)">tap</a>',
  'a frame that runs': '<iframe src="javascript:parent.alert(1)"></iframe>',
  'a frame with a page of its own': '<iframe srcdoc="<script>parent.alert(1)</script>"></iframe>',
  'a frame with a page in its address': '<iframe src="data:text/html,<script>parent.alert(1)</script>"></iframe>',
  'a frame that wants the camera':
    '<iframe src="https://video.example/1" allow="camera; microphone; geolocation"></iframe>',
  'a frame with an uploaded page': `<iframe src="${location.origin}/uploaded.html"></iframe>`,
  'a link to nowhere': '<a href="https://club.example>">tap</a>',
  'a plug-in': '<object data="javascript:alert(1)"></object><embed src="javascript:alert(1)">',
  'another home for all addresses': '<base href="https://evil.example/">',
  'a jump to another page': '<meta http-equiv="refresh" content="0;url=https://evil.example/">',
  'a foreign style sheet':
    '<link rel="stylesheet" href="https://evil.example/x.css"><style>@import "https://evil.example/y.css";</style>',
  'a layer over the app': '<div style="position:fixed;inset:0;z-index:9999;background:#fff">Sign in again</div>',
  'a layer in the classes of the app': '<div class="ion-page ion-color-danger">Sign in again</div>',
  'a form that asks for the password':
    '<form action="https://evil.example/"><input type="password" name="password"><button formaction="javascript:alert(1)">Sign in</button></form>',
  'names that hide those of the page': '<a id="location" name="cookie">tap</a><img name="getElementById">',
  'a comment that ends elsewhere': '<!--><img src=x onerror=alert(1)>-->',
  'a title that breaks out of its element': '<noscript><p title="</noscript><img src=x onerror=alert(1)>"></noscript>',
  'formulas that swap the parser':
    '<math><mtext><table><mglyph><style><!--</style><img title="--&gt;&lt;img src=1 onerror=alert(1)&gt;">',
  'forms that nest after a second reading':
    '<form><math><mtext></form><form><mglyph><style></math><img src onerror=alert(1)>',
  'a drawing that ends in plain text': '<svg></p><style><a id="</style><img src=1 onerror=alert(1)>">',
};
