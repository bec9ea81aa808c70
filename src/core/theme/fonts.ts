// Phones carry the fonts in their resources (see app.config.ts).
export {};
