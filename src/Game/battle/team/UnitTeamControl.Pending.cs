public static partial class ProtoC
{
    public partial class UnitTeamControl
    {
        [Pending]
        public Team? getTeam() => null;

        [Pending]
        public bool isTeamMate(BattleUnit unit) => false;
    }

    public partial class Team
    {
        [Pending]
        public void leaveTeam(BattleUnit unit) { }
    }
}
