// The bundler turns a font file into its address, and so does this module.
module.exports = '/font.woff2';
