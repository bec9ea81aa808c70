export type FormFile = {name: string; uri: string; type: string};

/** Adds a file of the device to a form, as a part named like the file. */
export type AppendFile = (form: FormData, file: FormFile) => Promise<void>;
