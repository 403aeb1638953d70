export const photoFormat = { side: 300, quality: 0.5 };
