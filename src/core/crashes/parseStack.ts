/**
 * Splits a stack into lines and turns those that look like a frame into its method, file, line and
 * column.
 */
export type StackFrame = {method: string; file: string; line: number; column: number};

// "at save (notes.js:3:7)" in most engines, "save@notes.js:3:7" in others.
const FRAME = /^\s*(?:at )?(?:(.*?)(?: \(|@))?(?:address at )?(.+?):(\d+):(\d+)\)?$/;

export const parseStack = (stack: string): StackFrame[] =>
  stack.split('\n').flatMap(line => {
    // A line without a match leaves `file` undefined and is dropped.
    const [, method = '', file, row, column] = FRAME.exec(line) ?? [];
    return file ? [{method, file, line: Number(row), column: Number(column)}] : [];
  });
