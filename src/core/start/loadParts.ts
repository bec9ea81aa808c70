// Phones carry the whole application in one bundle.
export {};
