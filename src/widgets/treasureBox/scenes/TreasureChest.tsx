/** Its colours are those of the look. The lid, the lock and the light inside move when it opens. */
export const TreasureChest = () => (
  <div className="trb-chest" data-glow-part="art">
    <i className="trb-shine" />
    <svg viewBox="0 0 100 84" aria-hidden="true">
      <g className="trb-gold">
        <path d="M14 42c6-12 15-9 20-15 6 5 10-4 17-3 6 1 9-4 15 2 7 2 14 3 20 16z" />
        <circle cx="32" cy="32" r="5" />
        <circle cx="52" cy="26" r="5.5" />
        <circle cx="70" cy="32" r="5" />
      </g>
      <g className="trb-body">
        <path d="M8 40h84v36a5 5 0 0 1-5 5H13a5 5 0 0 1-5-5z" />
        <path className="trb-dark" d="M8 58h84v4H8zM8 70h84v4H8z" />
        <path className="trb-metal" d="M8 40h84v6H8zM16 40h9v41h-9zm59 0h9v41h-9z" />
      </g>
      <g className="trb-lid">
        <path d="M8 40V29C8 14 20 6 34 6h32c14 0 26 8 26 23v11z" />
        <path className="trb-dark" d="M8 26c2-3 3-5 5-7h74c2 2 3 4 5 7z" />
        <path className="trb-metal" d="M8 35h84v5H8zM16 14c3-3 6-5 9-6v32h-9zM75 8c3 1 6 3 9 6v26h-9z" />
      </g>
      <g className="trb-lock">
        <path className="trb-metal" d="M41 36h18v15a9 9 0 0 1-18 0z" />
        <path className="trb-dark" d="M50 41a3 3 0 0 1 1.5 5.6l1 5h-5l1-5A3 3 0 0 1 50 41z" />
      </g>
    </svg>
  </div>
);
