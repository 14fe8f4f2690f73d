namespace LocalServer.Game;

/// <summary>
/// An event between features. A conversation subscribes with a public static method whose only parameter
/// is the event; it runs inside the transaction that raised it.
/// </summary>
public abstract record ServerEvent;

/// <summary>Raised once a second, for whatever expires or starts on a schedule.</summary>
public sealed record SecondPassed(GameServer Game) : ServerEvent;

/// <summary>Midnight has passed while a character was being played.</summary>
/// <param name="PreviousDay">The start of the day on which it was selected or last got this event.</param>
public sealed record DayStarted(Player Player, int PreviousDay) : ServerEvent;

/// <summary>A user has chosen the world; what is sent now arrives before that answer. Not raised for a reconnect.</summary>
public sealed record WorldEntered(User User) : ServerEvent;

/// <summary>A character was created with its first bag and equipment. It isn't selected yet, so no messages reach it.</summary>
public sealed record CharacterCreated(Player Player) : ServerEvent;

/// <summary>A character was selected; the client loads its data next.</summary>
public sealed record CharacterSelected(Player Player) : ServerEvent;

/// <summary>A character was logged out or its connection ended.</summary>
/// <param name="Seat">Its seat. <see cref="Player.Seat"/> can't find it, because a closed connection is no longer listed.</param>
public sealed record CharacterLeft(Player Player, Seat? Seat) : ServerEvent;

/// <summary>A hero is about to be put into a battle. Each feature fills its own fields.</summary>
public sealed record HeroJoining(Player Player, PutUnit Hero) : ServerEvent;

/// <summary>An item has been put into a bag, or its stack has changed.</summary>
public sealed record ItemPlaced(Player Player, Item Item) : ServerEvent;

/// <summary>A reward of a kind that a feature owns, such as a magic block. The owner calls <see cref="Accept"/>.</summary>
public sealed record RewardGranting(Player Player, RewardBagItem Entry, int Count) : ServerEvent
{
    public REWARD_TYPE Type => (REWARD_TYPE)Entry.type;

    public bool IsGranted { get; private set; }

    public RewardItem? Receipt { get; private set; }

    /// <param name="receipt">The entry that answers list for this reward; null if they can't show its kind.</param>
    public void Accept(RewardItem? receipt = null) => (IsGranted, Receipt) = (true, receipt);
}

/// <summary>A price in a currency that a feature owns. That feature deducts it and sets <see cref="IsPaid"/>.</summary>
public sealed record CostPaying(Player Player, DRAWING_FORGE_COST_TYPE Type, int Amount) : ServerEvent
{
    public bool IsPaid { get; set; }
}
