Lit/Transparent
