namespace LocalServer.Game;

/// <summary>The leaves that no validator has reported on yet, oldest first. Their battles' records are kept until then.</summary>
[Record]
public sealed partial class ValidationQueue
{
    public List<Leave> leaves = [];

    public bool Contains(string battleID) => leaves.Exists(leave => leave.battleID == battleID);

    [Record]
    public sealed partial class Leave
    {
        public string battleID = "";
        public int userID;
        public byte characterIndex;
        public uint frame;
        public List<string> fingerprints = []; // of the gains that the player's client reported
        public int attempts; // how often it was handed to a validator
        public bool claimsPass;
    }
}
