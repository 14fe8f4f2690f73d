using brav.vrk.battle.logic.floor;

namespace LocalServer.Game;

/// <summary>
/// A room in which players in the camp gather for a hunt, a challenge or a dungeon floor. It lives in memory and is not rolled
/// back, so a request changes it only after its last check.
/// </summary>
public sealed class Room(int id, DIFFICULTY_TYPE type, int instanceID, int size)
{
    private readonly List<Member> _members = [];

    /// <summary>Clients count the room that they get on entry as update 1.</summary>
    private uint _lastUpdate = 1;

    private int _nextIndex;

    public int ID => id;

    public DIFFICULTY_TYPE Type { get; set; } = type;

    /// <summary>The hunt or the challenge, or the floor of an adventure.</summary>
    public int InstanceID { get; set; } = instanceID;

    public int Size => size;

    public string Password { get; set; } = "";

    /// <summary>The time at which the owner's start was accepted; null before that.</summary>
    public int? StartTime { get; set; }

    /// <summary>In the order of their arrival. The first one owns the room.</summary>
    public IReadOnlyList<Member> Members => _members;

    public Player Owner => _members[0].Player;

    public bool IsAdventure => FloorInfoReader.getInstance().isAdventure((byte)Type);

    public bool HasPlace => StartTime == null && _members.Count < size;

    public bool IsReady => _members.Skip(1).All(member => member.IsReady);

    public Member? Find(Player player) => _members.Find(member => member.Player == player);

    /// <summary>The owner always counts as ready, because it has no ready button.</summary>
    public RoomDetailData Describe() => new()
    {
        instanceType = (byte)Type,
        instanceID = InstanceID,
        roomID = id,
        roomName = "",
        passWord = Password,
        roomState = StartTime != null,
        charList = _members.ConvertAll(member => new RoomCharacterData
        {
            index = member.Index,
            roomOwner = member == _members[0],
            state = (byte)(member.IsReady || member == _members[0] ? ROOMSTATE.RS_READY : ROOMSTATE.RS_ENTER),
            charData = member.Looks,
        }),
    };

    /// <summary>Notifies the other members; the newcomer gets the room in its answer.</summary>
    public void Add(Player player, CharacterDataDetail looks)
    {
        _members.Add(new Member(player, _nextIndex++, looks));
        Announce(_members.SkipLast(1));
    }

    /// <param name="isToldToMember">Also sends the update to the removed member, whose client treats it as a kick.</param>
    public void Remove(Member member, bool isToldToMember)
    {
        _members.Remove(member);
        Announce(isToldToMember ? [.. _members, member] : _members);
    }

    /// <summary>Sends the room's current state to all members.</summary>
    public void Announce() => Announce(_members);

    /// <summary>Removes all members and sends them an empty room, which clients treat as dissolved.</summary>
    public void Dissolve()
    {
        List<Member> former = [.. _members];
        _members.Clear();
        Announce(former);
    }

    private void Announce(IEnumerable<Member> listeners)
    {
        var update = new P_SC_UpdateRoomData_Ntf { room = Describe(), operationIndex = ++_lastUpdate };
        foreach (var listener in listeners)
            listener.Player.Send(update);
    }

    /// <param name="Index">
    /// Kick requests refer to it. It is never given to another member, who may have come while the request was on its way.
    /// </param>
    public sealed record Member(Player Player, int Index, CharacterDataDetail Looks)
    {
        public bool IsReady { get; set; }

        /// <summary>The connection broke during the start. The team still takes the member along, but its client has forgotten the room.</summary>
        public bool HasLostRoom { get; set; }
    }
}
