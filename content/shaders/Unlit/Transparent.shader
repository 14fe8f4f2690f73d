Unlit/Transparent
