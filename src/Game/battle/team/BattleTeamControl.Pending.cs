public static partial class ProtoC
{
    public partial class BattleTeamControl
    {
        [Pending]
        public Team? findTeam(int id) => null;
    }

    public partial class Team
    {
        /// <summary>Whether the hero has thrown the dice for an item that isn't given away yet.</summary>
        [Pending]
        public bool checkHasRolling(BattleUnit unit) => false;
    }
}
