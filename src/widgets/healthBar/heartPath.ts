/** A heart around the middle of the drawing, 25 units wide. */
export const heartPath =
  'M0 11.5C-3.5 7.5 -12.5 2.5 -12.5 -4.5C-12.5 -8.8 -9.4 -11.5 -6.2 -11.5C-3.3 -11.5 -1 -9.6 0 -7C1 -9.6 3.3 -11.5 6.2 -11.5C9.4 -11.5 12.5 -8.8 12.5 -4.5C12.5 2.5 3.5 7.5 0 11.5Z';
