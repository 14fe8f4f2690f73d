Figure/Shadow
