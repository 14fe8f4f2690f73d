Figure/Stealth
