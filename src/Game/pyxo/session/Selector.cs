using System.Net.Sockets;

namespace lumo.pyxo;

/// <summary>Maps each open socket to its owner. Sessions poll their own sockets.</summary>
public sealed class Selector
{
    private static readonly Selector m_instance = new();

    private readonly Dictionary<Socket, Selectable> m_sockets = [];

    private Selector()
    {
    }

    public static Selector getInstance() => m_instance;

    /// <summary>False if the socket is registered already.</summary>
    public bool insert(Selectable selectable) =>
        selectable.getSocket() is { } socket && m_sockets.TryAdd(socket, selectable);

    public bool remove(Selectable selectable) =>
        selectable.getSocket() is { } socket && m_sockets.Remove(socket);

    public Selectable? getSelectable(Socket socket) => m_sockets.GetValueOrDefault(socket);

    public int run() => 0;
}
