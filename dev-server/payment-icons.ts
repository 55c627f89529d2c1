/**
 * Draws an SVG for each way to pay, one character on a coloured square, and files it under a key
 * such as `sample/payment/WXPAY.png`. The content is SVG although the key ends in .png.
 */
const signs = {
  WXPAY: ['微', '#07c160'],
  ALIPAY: ['支', '#1677ff'],
  MONEY: ['余', '#f39c12'],
  BANK: ['银', '#d0342c'],
  CODPAY: ['货', '#8a7460'],
};

/** The icon of each way to pay, by its key. */
export const paymentIcons = new Map(
  Object.entries(signs).map(([code, [sign, colour]]) => [
    `sample/payment/${code}.png`,
    `<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100" viewBox="0 0 100 100">
<rect width="100" height="100" rx="24" fill="${colour}"/>
<text x="50" y="50" dy=".35em" text-anchor="middle" fill="#fff" font-family="sans-serif" font-weight="bold" font-size="60">${sign}</text>
</svg>`,
  ]),
);
