/** The height of a text field, in lines. Beyond the maximum it scrolls. */
export interface ControlAutoSize {
  minRows: number;
  maxRows?: number;
}

export const DEFAULT_CONTROL_AUTO_SIZE: ControlAutoSize = { minRows: 2, maxRows: 6 };
