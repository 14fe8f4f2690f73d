Figure/Frozen
