/** Stands in for the toolkits that draw, so that a module test can load a page and read it as data. */
export const View = 'View';
export const Text = 'Text';
export const Image = 'Image';
export default 'View';
