// What the bundler makes of a font file: its address.
module.exports = '/font.woff2';
