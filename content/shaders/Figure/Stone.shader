Figure/Stone
