namespace LocalServer.Game;

/// <summary>The owner has created the room's battle, and the members are on their way into it.</summary>
public sealed record RoomDeparted(Room Room) : ServerEvent;

/// <summary>The open rooms. A player is in at most one.</summary>
public sealed class RoomRegistry
{
    private const int FirstID = 1001;

    private readonly List<Room> _rooms = [];
    private int _nextID = FirstID;

    public IReadOnlyList<Room> All => _rooms;

    public Room? Find(int id) => _rooms.Find(room => room.ID == id);

    public Room? Find(Player player) => _rooms.Find(room => room.Find(player) != null);

    public Room Create(DIFFICULTY_TYPE type, int instanceID, int size)
    {
        _rooms.Add(new Room(_nextID++, type, instanceID, size));
        return _rooms[^1];
    }

    /// <summary>Puts a player into a room, and out of any other one.</summary>
    public void Enter(Room room, Player player, CharacterDataDetail looks)
    {
        Leave(player, isToldToPlayer: true);
        room.Add(player, Complete(looks, player));
    }

    /// <summary>The next member inherits the room, unless the owner leaves it in the middle of the start.</summary>
    public void Leave(Player player, bool isToldToPlayer)
    {
        if (Find(player) is not { } room)
            return;
        var isStartAbandoned = room.StartTime != null && room.Owner == player;
        room.Remove(room.Find(player)!, isToldToPlayer);
        if (isStartAbandoned || room.Members.Count == 0)
            Dissolve(room);
    }

    public void Dissolve(Room room)
    {
        room.Dissolve();
        Close(room);
    }

    /// <summary>Removes a room without notifying its members.</summary>
    public void Close(Room room) => _rooms.Remove(room);

    /// <summary>Only the appearance is taken from the client.</summary>
    private static CharacterDataDetail Complete(CharacterDataDetail looks, Player player)
    {
        var hero = player.ToHero();
        (looks.userID, looks.charID, looks.world) = (player.ID, player.Index, GameServer.WorldID);
        (looks.nickname, looks.level, looks.card, looks.guildName) = (player.Nickname, hero.level, hero.charDetailData.card, hero.guildName);
        (looks.maxFloorData, looks.killBossList) = (hero.maxFloorData.ConvertAll(ProtoTypeClone), hero.charDetailData.killBossList);
        return looks;
    }
}
