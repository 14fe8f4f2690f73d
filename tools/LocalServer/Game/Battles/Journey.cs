namespace LocalServer.Game;

/// <summary>A character's position between battles, stored so that it can resume after a disconnect or a restart.</summary>
[Record]
public sealed partial class Journey
{
    public string battleID = ""; // the battle that the hero is in or on its way to
    public string nextID = ""; // the destination of a leave in progress
    public int inviterID; // the player at whose portal the hero arrives
    public TinyBinary carriedState = new() { m_buff = [] }; // life, buffs and summons from the floor before
    public int goldFromServer; // the part of the hero's gold change that the server caused
    public List<Leave> leave = []; // one entry from the leave's frame until its gains are booked
    public bool claimsPass; // the client has sent the action that says it has passed this battle's floor
    public bool isRestarted; // an update has made the hero begin the floor again, and the player hasn't been told yet
    public List<RevivalFee> revivalFee = []; // what the latest revival in this battle has cost, unless it was returned
    public FloorCosts costs = new();
    public uint passFrame; // when the floor was known to be passed with the hero on it; 0 until then

    public bool IsInOrHeadingFor(BattleHost host) => battleID == host.ID || nextID == host.ID;

    /// <param name="state">What the hero carries over from the floor before, if anything.</param>
    public void MoveTo(string destinationID, byte[]? state = null)
    {
        (battleID, nextID, leave, claimsPass, isRestarted) = (destinationID, "", [], false, false);
        (revivalFee, costs, passFrame) = ([], new(), 0);
        carriedState.m_buff = state ?? [];
    }

    /// <summary>Moves to another battle on the same floor, with what the hero had when it entered this one.</summary>
    public void Restart(string newID)
    {
        MoveTo(newID, carriedState.m_buff);
        isRestarted = true;
    }

    [Record]
    public sealed partial class Leave
    {
        public uint frame;
        public int recordLength; // of the action file before that frame
        public ProtoC.Action.BODY.UnitLeaveBattle action;
    }

    [Record]
    public sealed partial class RevivalFee
    {
        public uint frame; // the last one before the server took the action; the same one if the player was alone
        public bool isCoin; // otherwise the day's free revival
    }
}
