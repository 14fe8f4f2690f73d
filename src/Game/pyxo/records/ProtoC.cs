/// <summary>The holder of every record: messages, table rows, battle state and saves.</summary>
public static partial class ProtoC;
