const nearEnough = 1e-6;

/**
 * The timing curve that styles call `cubic-bezier(x1, y1, x2, y2)`, for what is moved by script beside what a style
 * moves: the share of the time that has passed goes in, the share of the way comes out.
 */
function cubicBezier(x1: number, y1: number, x2: number, y2: number): (time: number) => number {
  const x = coordinate(x1, x2);
  const y = coordinate(y1, y2);

  /** The curve's parameter at which its x is the time. */
  const parameterAt = (time: number): number => {
    let guess = time;
    for (let step = 0; step < 8; step++) {
      const miss = x.at(guess) - time;
      if (Math.abs(miss) < nearEnough) return guess;
      const slope = x.slopeAt(guess);
      if (Math.abs(slope) < nearEnough) break;
      guess -= miss / slope;
    }
    // Where the curve is too flat for Newton's steps, halving always arrives.
    let low = 0;
    let high = 1;
    for (let step = 0; step < 40; step++) {
      guess = (low + high) / 2;
      if (x.at(guess) < time) low = guess;
      else high = guess;
    }
    return guess;
  };

  return time => {
    if (time <= 0) return 0;
    return time >= 1 ? 1 : y.at(parameterAt(time));
  };
}

/** One coordinate of the curve from 0 to 1 with the two control values between. */
function coordinate(first: number, second: number) {
  const a = 1 + 3 * (first - second);
  const b = 3 * (second - 2 * first);
  const c = 3 * first;
  return {
    at: (t: number) => ((a * t + b) * t + c) * t,
    slopeAt: (t: number) => (3 * a * t + 2 * b) * t + c,
  };
}

/** How figures, bars and pages settle everywhere: off at once, then ever more gently. */
export const settle = cubicBezier(0.2, 0.8, 0.2, 1);
