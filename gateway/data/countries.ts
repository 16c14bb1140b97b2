import { sharedCollection } from '../core/collection.ts';
import type { Language } from '../core/languages.ts';

/** Two letters, dial code, currency, language, number, and the flag as `drawings/flag.ts` reads it. */
const COUNTRIES = `
gb +44 GBP en 826 union
us +1 USD en 840 stars
ca +1 CAD en 124 v #d52b1e #fff #fff #d52b1e star #d52b1e
ie +353 EUR en 372 v #169b62 #fff #ff883e
de +49 EUR de 276 h #000 #d00 #ffce00
at +43 EUR de 40 h #c8102e #fff #c8102e
ch +41 CHF de 756 h #d52b1e plus #fff
cz +420 CZK cs 203 h #fff #d7141a wedge #11457e
sk +421 EUR sk 703 h #fff #0b4ea2 #ee1c25 shield #ee1c25
pl +48 PLN pl 616 h #fff #dc143c
si +386 EUR sl 705 h #fff #005da4 #ed1c24 shield #005da4
hu +36 HUF hu 348 h #cd2a3e #fff #436f4d
hr +385 EUR hr 191 h #f00 #fff #171796 shield #f00
fr +33 EUR fr 250 v #0055a4 #fff #ef4135
it +39 EUR it 380 v #009246 #fff #ce2b37
es +34 EUR es 724 h #aa151b #f1bf00 #f1bf00 #aa151b
pt +351 EUR pt 620 v #060 #060 #f00 #f00 #f00 disc #ff0
nl +31 EUR nl 528 h #ae1c28 #fff #21468b
be +32 EUR nl 56 v #000 #fae042 #ed2939
lu +352 EUR fr 442 h #ed2939 #fff #00a1de
dk +45 DKK da 208 cross #c60c30 #fff
se +46 SEK sv 752 cross #006aa7 #fecc00
no +47 NOK nb 578 cross #ba0c2f #fff #00205b
fi +358 EUR fi 246 cross #fff #003580
is +354 ISK is 352 cross #02529c #fff #dc1e35
ee +372 EUR et 233 h #0072ce #000 #fff
lv +371 EUR lv 428 h #9e3039 #9e3039 #fff #9e3039 #9e3039
lt +370 EUR lt 440 h #fdb913 #006a44 #c1272d
ua +380 UAH uk 804 h #005bbb #ffd500
ru +7 RUB ru 643 h #fff #0039a6 #d52b1e
md +373 MDL ro 498 v #0046ae #ffd200 #cc092f disc #7a4a1e
ro +40 RON ro 642 v #002b7f #fcd116 #ce1126
bg +359 BGN bg 100 h #fff #00966e #d62612
rs +381 RSD sr 688 h #c6363c #0c4076 #fff shield #c6363c
ba +387 BAM bs 70 h #002395 wedge #fecb00
me +382 EUR sr 499 h #c40308 disc #d3ae3b
mk +389 MKD mk 807 h #d20000 disc #ffe600
al +355 ALL sq 8 h #e41e20 disc #000
gr +30 EUR el 300 h #0d5eaf #fff #0d5eaf #fff #0d5eaf #fff #0d5eaf #fff #0d5eaf
tr +90 TRY tr 792 h #e30a17 star #fff
cy +357 EUR el 196 h #fff disc #d57800
mt +356 EUR mt 470 v #fff #cf142b
ma +212 MAD ar 504 h #c1272d star #006233
tn +216 TND ar 788 h #e70013 disc #fff
ng +234 NGN en 566 v #008751 #fff #008751
gh +233 GHS en 288 h #ce1126 #fcd116 #006b3f star #000
ke +254 KES en 404 h #000 #b00 #060 shield #b00
za +27 ZAR en 710 h #de3831 #fff #007a4d #fff #002395 wedge #000
in +91 INR hi 356 h #f93 #fff #128807 disc #000080
pk +92 PKR ur 586 v #fff #01411c #01411c #01411c star #fff
bd +880 BDT bn 50 h #006a4e disc #f42a41
lk +94 LKR si 144 v #00534e #eb7400 #8d153a #8d153a disc #ffbe29
cn +86 CNY zh 156 h #de2910 star #ffde00
jp +81 JPY ja 392 h #fff disc #bc002d
kr +82 KRW ko 410 h #fff disc #cd2e3a
vn +84 VND vi 704 h #da251d star #ff0
id +62 IDR id 360 h #ce1126 #fff
au +61 AUD en 36 h #012169 star #fff
nz +64 NZD en 554 h #00247d star #cc142b
mx +52 MXN es 484 v #006847 #fff #ce1126 disc #8a5a3c
br +55 BRL pt 76 h #009b3a disc #fedf00
ar +54 ARS es 32 h #74acdf #fff #74acdf disc #f6b40e
ag +1268 XCD en 28 h #000 #0072c6 #fff disc #fcd116`;

export interface Country {
  id: string;
  dial_code: string;
  currency_id: string;
  language_id: string;
  numeric_code: number;
  flag: string;
}

export const countries = sharedCollection<Country>('countries', () =>
  COUNTRIES.trim()
    .split('\n')
    .map((line) => {
      const [id, dial_code, currency_id, language_id, number, ...flag] = line.split(' ');
      return { id, dial_code, currency_id, language_id, numeric_code: Number(number), flag: flag.join(' ') };
    }),
);

export const nameOf = (kind: 'region' | 'language', code: string, language: string): string =>
  new Intl.DisplayNames([language], { type: kind }).of(kind === 'region' ? code.toUpperCase() : code) ?? code;

/** Where this club's members mostly come from goes first. */
const NEAR = ['gb', 'ie'];

export const describeCountry = (country: Country, language: Language) => ({
  ...country,
  flag: undefined,
  name: nameOf('region', country.id, language),
  original_name: nameOf('region', country.id, country.language_id),
  alpha2: country.id,
  relevant_area: NEAR.includes(country.id) ? 0 : 1,
  long_date_format: 'd. MMMM yyyy',
  short_date_format: 'd. M. yyyy',
  time_format: 'HH:mm',
  has_address_register: country.id === 'cz',
  has_birthnumber_validator: ['cz', 'sk'].includes(country.id),
});
