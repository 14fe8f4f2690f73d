namespace LocalServer.Game;

/// <summary>Where a character is, stored so that it can go on after a broken connection or a restart.</summary>
[Record]
public sealed partial class Journey
{
    public string battleID = ""; // the battle that the hero is in or on its way to
    public string nextID = ""; // where a leave that is under way leads
    public int inviterID; // whose gate the hero arrives at
    public TinyBinary carriedState = new() { m_buff = [] }; // life, buffs and summons from the floor before
    public int goldFromServer; // how much of the hero's change in gold the server has made itself
    public List<Leave> leave = []; // one entry from the leave's frame until its gains are booked
    public bool claimsPass; // the client has sent the action that says it has passed this battle's floor

    public bool IsInOrHeadingFor(BattleHost host) => battleID == host.ID || nextID == host.ID;

    /// <param name="state">What the hero carries over from the floor before, if anything.</param>
    public void MoveTo(string destinationID, byte[]? state = null)
    {
        (battleID, nextID, leave, claimsPass) = (destinationID, "", [], false);
        carriedState.m_buff = state ?? [];
    }

    [Record]
    public sealed partial class Leave
    {
        public uint frame;
        public int recordLength; // of the action file before that frame
        public ProtoC.Action.BODY.UnitLeaveBattle action;
    }
}
