/**
 * Lets TypeScript accept imports of files that are not code. A stylesheet may be imported under
 * whatever name; fonts, WebAssembly, pictures, sounds and videos give a number as default export,
 * as require.context's function does for a path.
 */
declare module '*.css';
declare module '*.ttf' {
  const asset: number;
  export default asset;
}
declare module '*.wasm' {
  const asset: number;
  export default asset;
}
declare module '*.webp' {
  const asset: number;
  export default asset;
}
declare module '*.png' {
  const asset: number;
  export default asset;
}
declare module '*.wav' {
  const asset: number;
  export default asset;
}
declare module '*.mp4' {
  const asset: number;
  export default asset;
}
declare namespace NodeJS {
  interface Require {
    /** The bundler's own: every asset of a folder whose path fits. */
    context(folder: string, subfolders: boolean, names: RegExp): { (path: string): number; keys(): string[] };
  }
}
