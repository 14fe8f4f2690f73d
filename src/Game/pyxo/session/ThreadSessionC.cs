namespace lumo.pyxo;

/// <summary>A client session that receives on a thread of its own.</summary>
[Pending]
public class ThreadSessionC : SessionC;
