namespace LocalServer.Game;

/// <summary>One client's connection and its sign-in state.</summary>
public sealed class Connection
{
    private readonly PlayerSession _session;
    private readonly Dictionary<Type, object> _memory = [];

    internal Connection(GameServer game, PlayerSession session) => (Game, _session) = (game, session);

    /// <summary>Raised with each packet before the open transaction commits.</summary>
    internal event Action<Packet>? Sending;

    public GameServer Game { get; }

    public bool IsOpen { get; private set; } = true;

    /// <summary>Set if the client has connected to the port for validators.</summary>
    public Validator? Validator { get; internal init; }

    /// <summary>Set once the client has signed in.</summary>
    public Account? Account { get; internal set; }

    /// <summary>Set once a world is selected.</summary>
    public User? User { get; internal set; }

    /// <summary>Set once a character is selected.</summary>
    public Player? Player { get; private set; }

    /// <summary>Set while the player is in a battle.</summary>
    public Seat? Seat { get; internal set; }

    /// <summary>State that ends with the connection and is not rolled back.</summary>
    public T Memory<T>() where T : class, new() => _memory.GetOrCreate<T>();

    /// <summary>Serialises a message now, and sends it when the open transaction commits.</summary>
    public void Send(Packable message) => Send(Packet.Of(message));

    /// <param name="isFirst">Sends it before everything else that the open transaction sends.</param>
    public void Send(Packet packet, bool isFirst = false)
    {
        if (Game.IsPlain && Wire.IsExtension(packet.ID))
            return;
        Sending?.Invoke(packet);
        Game.AfterCommit(isFirst: isFirst, effect: () =>
        {
            if (IsOpen)
                _session.Send(packet);
        });
    }

    /// <summary>Signs the client out, and closes the connection after the messages that are already queued.</summary>
    public void Close() => Game.AfterCommit(() =>
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        Game.RunGuarded(nameof(CharacterLeft), () => Select(null));
        (Account, User) = (null, null);
        _session.End();
    });

    internal void Select(Player? player)
    {
        if (Player is { } previous)
            Game.Raise(new CharacterLeft(previous, Seat));
        Player = player;
        if (player != null)
            Game.Raise(new CharacterSelected(player));
    }
}
