/**
 * Who runs the program and can be written to: whoever publishes it fills this in. While it is empty, the legal
 * documents say so, and other texts name the support panel instead. The maker's configuration can bring an address at
 * any time.
 */
export const maker = { name: '', email: '' };
