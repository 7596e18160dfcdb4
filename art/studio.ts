/** The browser that develops drawings, and the letters that they are set in. */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type Browser, chromium } from 'playwright-core';
import { chromium as browserPath } from '../scripts/chromium.mjs';

export async function openBrowser(): Promise<Browser> {
  return chromium.launch({
    executablePath: await browserPath(),
    // Pictures are developed as fast as they are drawn, not at the pace of a screen.
    args: [
      '--disable-gpu',
      '--disable-frame-rate-limit',
      '--disable-quic',
      '--no-first-run',
      '--disable-background-networking',
      '--disable-sync',
    ],
  });
}

/** A style sheet that carries the title face with it. */
export function titleFace(): string {
  const font = createRequire(`${process.cwd()}/`).resolve('@expo-google-fonts/nunito/900Black/Nunito_900Black.ttf');
  const data = readFileSync(font).toString('base64');
  return `<style>@font-face{font-family:Title;font-weight:900;src:url(data:font/ttf;base64,${data})}</style>`;
}
