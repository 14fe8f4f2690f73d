Unlit
