namespace lumo.pyxo;

/// <summary>A message arrived that nobody handles.</summary>
public sealed class UnhandledMessageException(ushort id, int size) : Exception($"unhandled msg ID:{id} size:{size}");
