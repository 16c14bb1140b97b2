interface Banner {
  title: string;
  line: string;
  color: string;
  accent: string;
}

const FONT = 'font-family="system-ui,sans-serif"';

/** A banner of the club for a place across a phone's width. */
export const wideBanner = ({ title, line, color, accent }: Banner): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 720 200" width="1440" height="400"><path fill="${color}" d="M0 0h720v200H0z"/><circle cx="610" cy="70" r="34" fill="${accent}"/><path d="m420 200 110-120 70 64 46-40 74 70v26z" fill="#fff" opacity=".22"/><path d="M470 200l60-52 60 52z" fill="${accent}"/><path d="M522 200l8-26 10 26z" fill="${color}"/><text x="32" y="92" ${FONT} font-size="40" font-weight="800" fill="#fff">${title}</text><text x="32" y="136" ${FONT} font-size="24" fill="#fff">${line}</text></svg>`;

/** The same for a square place. */
export const squareBanner = ({ title, line, color, accent }: Banner): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400" width="800" height="800"><path fill="${color}" d="M0 0h400v400H0z"/><circle cx="312" cy="216" r="34" fill="${accent}"/><path d="m0 400 150-170 90 90 60-50 100 90v40z" fill="#fff" opacity=".22"/><text x="28" y="120" ${FONT} font-size="30" font-weight="800" fill="#fff">${title}</text><text x="28" y="160" ${FONT} font-size="20" fill="#fff">${line}</text></svg>`;

/** What a partner of the gateway's operator shows. */
export const BAKERY = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 200" width="600" height="200"><path fill="#FBE9D0" d="M0 0h600v200H0z"/><path fill="#E8C79A" d="M0 168h600v32H0z"/><g fill="#B8692E"><ellipse cx="470" cy="128" rx="86" ry="42"/><ellipse cx="390" cy="146" rx="40" ry="24"/></g><g stroke="#F3CF9B" stroke-width="7" stroke-linecap="round"><path d="m420 116 18-20m14 18 18-22m14 22 18-20"/></g><text x="32" y="86" ${FONT} font-size="32" font-weight="800" fill="#5C2E10">River Bakery</text><text x="32" y="122" ${FONT} font-size="20" fill="#5C2E10">Warm rolls from six o'clock</text></svg>`;
