using System.Net.Sockets;
using LocalServer.Game;
using lumo.pyxo;
using static ProtoC;
using Action = System.Action;

/// <summary>A player without a client: it sends plain messages over a real socket and keeps what the server sends.</summary>
public sealed partial class ScriptedPeer : Session
{
    private const int MaxSteps = 500;

    private readonly GameServer _game;
    private readonly Action _step;
    private readonly List<Packet> _inbox = [];

    /// <param name="step">Lets the server, and whatever else takes part, do a little work.</param>
    public ScriptedPeer(GameServer game, Action step)
    {
        (_game, _step) = (game, step);
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        socket.Connect(game.IP, game.Port);
        open(socket);
    }

    public int UserID { get; private set; }

    public string Token { get; private set; }

    /// <summary>The server's side of this peer's character. Its state can be used inside <c>Transact</c>.</summary>
    public Player Player => new(new User(_game, UserID), 0);

    public bool IsClosed => getError() != 0;

    /// <summary>The identifiers of the messages that haven't been taken yet, in the order they arrived.</summary>
    public IEnumerable<ushort> Waiting => _inbox.Select(packet => packet.ID);

    /// <summary>Signs in by name and selects the first character, which gets that name if it is new.</summary>
    public ScriptedPeer Play(string name)
    {
        if (SignIn(name).characterList.Count == 0)
        {
            var request = new P_CS_CreateCharacter_Req { nickname = name, preData = new PreData() };
            Assert.Equal(0, Ask<P_SC_CreateCharacter_Ack>(request).code);
        }
        Assert.Equal(0, Ask<P_SC_SelectCharacter_Ack>(new P_CS_SelectCharacter_Req()).code);
        _inbox.Clear();
        return this;
    }

    public AccountUserData SignIn(string name)
    {
        Assert.Equal(0, Ask<P_SC_Login_Ack>(new P_CS_DebugLogin_Req { username = name, version = brav.version.VERSION }).code);
        var answer = Ask<P_SC_SelectWorld_Ack>(new P_CS_SelectWorld_Req { worldID = GameServer.WorldID });
        Assert.Equal(0, answer.code);
        (UserID, Token) = (answer.userData.userID, answer.token);
        return answer.userData;
    }

    public void Send(Packable message)
    {
        this.Send(Packet.Of(message));
        sendData();
    }

    /// <summary>Sends a request and returns its answer. Notices that came with it stay for <see cref="TakeAll{T}"/>.</summary>
    public T Ask<T>(Packable request) where T : Packable, new()
    {
        Send(request);
        return Await<T>();
    }

    /// <summary>Takes the oldest message of a kind, waiting for it if need be.</summary>
    public T Await<T>() where T : Packable, new()
    {
        var id = Wire.IDOf(typeof(T));
        WaitUntil(() => Waiting.Contains(id), typeof(T).Name);
        var index = _inbox.FindIndex(packet => packet.ID == id);
        var body = _inbox[index].Body;
        _inbox.RemoveAt(index);
        return Wire.Read<T>(body);
    }

    /// <summary>Takes all messages of a kind that have arrived.</summary>
    public List<T> TakeAll<T>() where T : Packable, new()
    {
        Step();
        var id = Wire.IDOf(typeof(T));
        var taken = _inbox.FindAll(packet => packet.ID == id).ConvertAll(packet => Wire.Read<T>(packet.Body));
        _inbox.RemoveAll(packet => packet.ID == id);
        return taken;
    }

    public void WaitUntil(Func<bool> isDone, string awaited)
    {
        for (var i = 0; i < MaxSteps && !isDone(); i++)
            Step();
        Assert.True(isDone(), $"The peer waited in vain for {awaited}.");
    }

    public override bool parseMessage(Message message)
    {
        if (message.ID() == Types.SYSPING_REQ)
            return SysPing.onSysPingReq(this, message);
        if (!FollowFrames(message))
            _inbox.Add(new Packet(message.ID(), message.TakeRest()));
        return true;
    }

    private void Step()
    {
        _step();
        routine();
    }
}
