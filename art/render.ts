/**
 * Renders every picture of the catalogue into `assets/`: `node art/run.mjs render [part of a file name]`.
 */
import { mkdirSync, statSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { catalogue, type Picture } from './catalogue';
import { openBrowser, titleFace } from './studio';

/**
 * Resolved from the working directory, not from this module, so the folder the command is run in
 * decides where the pictures go.
 */
const assets = resolve(process.cwd(), 'assets');

/**
 * One browser, page and title face serve all the pictures. The caller must close the browser.
 */
async function openStudio() {
  const browser = await openBrowser();
  const page = await browser.newPage();
  const face = titleFace();
  return {
    browser,
    /** The picture's file content: the smaller of a lossy and a lossless WebP, or a PNG. */
    async develop(picture: Picture): Promise<Buffer> {
      // An SVG loaded as an image can't use the fonts of the page, so the face travels inside it,
      // and only where the drawing names it in exactly this spelling.
      const style = picture.svg.includes('font-family="Title"') ? face : '';
      const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${picture.view.join(' ')}" width="${picture.width}" height="${picture.height}">${style}${picture.svg}</svg>`;
      const format = picture.file.endsWith('.png') ? 'image/png' : 'image/webp';
      const data = await page.evaluate(
        async ({ svg, width, height, format, quality }) => {
          // The encoding matters: a bare # of a colour would end the data URL early.
          const image = new Image();
          image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
          await image.decode();
          const canvas = document.createElement('canvas');
          canvas.width = width;
          canvas.height = height;
          const context = canvas.getContext('2d')!;
          context.drawImage(image, 0, 0, width, height);
          // Both tries share the same prefix, so the shorter text is the smaller file. PNG ignores
          // the quality and gets one try.
          const tries = [canvas.toDataURL(format, quality)];
          if (format === 'image/webp') tries.push(canvas.toDataURL(format, 1));
          return tries.sort((a, b) => a.length - b.length)[0]!;
        },
        { svg, width: picture.width, height: picture.height, format, quality: picture.quality ?? 0.86 },
      );
      return Buffer.from(data.slice(data.indexOf(',') + 1), 'base64');
    },
  };
}

/**
 * `wanted` is matched as plain, case-sensitive text anywhere in the file name, folder included. If
 * nothing matches, nothing is written.
 */
export async function main([wanted = '']: readonly string[]) {
  const studio = await openStudio();
  try {
    // One picture at a time. A failure ends the run but keeps the files already written, and the
    // browser is still closed.
    for (const picture of catalogue.filter(({ file }) => file.includes(wanted))) {
      const path = resolve(assets, picture.file);
      mkdirSync(dirname(path), { recursive: true });
      writeFileSync(path, await studio.develop(picture));
      const kilobytes = (statSync(path).size / 1024).toFixed(1);
      console.log(`${picture.file}  ${picture.width} × ${picture.height}  ${kilobytes} KB`);
    }
  } finally {
    await studio.browser.close();
  }
}
