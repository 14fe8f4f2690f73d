Unlit/Additive
