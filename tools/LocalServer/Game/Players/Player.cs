using brav.vrk.battle.logic.attribute;

namespace LocalServer.Game;

/// <summary>One character of a user. It may be offline; then its state can still change, but nothing is sent.</summary>
public sealed record Player(User User, int Index)
{
    public GameServer Game => User.Game;

    /// <summary>The user's id, which is also the hero's player id in battles.</summary>
    public int ID => User.ID;

    /// <summary>The server's time in seconds since 1970.</summary>
    public int Now => Game.Clock.Now;

    public string Nickname => Detail.nickname;

    /// <summary>Level, name and look. Change the balances in it through <see cref="Wallet"/> only.</summary>
    public CharacterDetailData Detail => Section<CharacterDetailData>();

    public CharacterProgress Progress => Section<CharacterProgress>();

    /// <summary>A guild battle's champion has one of its own, because the client switches characters on the way.</summary>
    public Journey Journey => Game.Store.Get<Journey>($"character/{ID}/{Index}");

    public Inventory Inventory => new(this);

    public Wallet Wallet => new(this);

    public Rewards Rewards => new(this);

    public Mailbox Mailbox => new(this);

    /// <summary>Null unless this character is being played.</summary>
    public Connection? Connection => Game.Connections.FirstOrDefault(connection => connection.Player == this);

    /// <summary>Null unless this character is in a battle.</summary>
    public Seat? Seat => Connection?.Seat;

    /// <summary>Stored state of this character alone. A guild battle's champion shares that of the character it fights for.</summary>
    public T Section<T>() where T : class, Packable, new() =>
        Game.Store.Get<T>($"character/{ID}/{(this.IsChampion() ? User.Record.lastCharacterIndex : Index)}");

    public void Send(Packable message) => Connection?.Send(message);

    /// <summary>Queues an action for the hero in the next frame of its battle. Does nothing outside a battle.</summary>
    /// <param name="body">The member of <see cref="ProtoC.Action.BODY"/> that belongs to the type.</param>
    public void Act(ActionType type, Packable body) => Seat?.Act(type, body);

    /// <summary>Sends the action on which the client claims the rewards that wait for it. After the notice, the client sends it itself.</summary>
    public void UnlockHero()
    {
        if (Game.IsPlain)
            Send(new P_BC_Unlock_Ntf());
        else
            Act(ActionType.AT_SERVER_UNLOCK_PLAYER, new ProtoC.Action.BODY.ServerUnlockPlayer());
    }

    /// <summary>The hero gets the experience when it next joins a battle.</summary>
    public void AddExperience(int amount)
    {
        var detail = Detail;
        detail.exp += amount;
        while (detail.level < WorldLimits.MaxLevel && ExperienceToLeave(detail.level) is > 0 and var needed && detail.exp >= needed)
        {
            detail.exp -= needed;
            detail.level++;
        }
    }

    /// <summary>Returns false if another character has the name.</summary>
    public bool TrySetNickname(string nickname)
    {
        var census = Game.Section<Census>();
        if (census.Find(nickname) != null)
            return false;
        census.characters.RemoveAll(entry => entry.userID == ID && entry.index == Index);
        census.characters.Add(new Census.Entry { userID = ID, index = (byte)Index, nickname = nickname });
        Detail.nickname = nickname;
        return true;
    }

    private static int ExperienceToLeave(int level) => (int)ExpInfoReader.getInstance().getLevelUpNeedExp((ushort)level);
}
