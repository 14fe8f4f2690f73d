namespace lumo.pyxo;

/// <summary>A write past the end of a message's buffer, or a read past the end of its content.</summary>
public sealed class OutOfBoundException(string message) : Exception(message);
