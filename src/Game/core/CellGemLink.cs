/// <summary>A link between cells of the magic-block board.</summary>
public readonly record struct CellGemLink(byte x, byte y, int layer, int pos);
