public static partial class ProtoC
{
    public partial class BattleUnit
    {
        /// <summary>All damage that the unit has taken.</summary>
        [Pending] public int bearDamage;

        /// <summary>All damage that the unit has dealt.</summary>
        [Pending] public int damage;

        /// <summary>The id of the unit that killed this one, 0 for none, -1 while it lives.</summary>
        [Pending] public int killerID = -1;

        /// <summary>0 for a hero, 1 for anything else, -1 while the unit lives.</summary>
        [Pending] public int killerType = -1;

        [Pending]
        public void addLog(string format, params ReadOnlySpan<FormatValue> args) { }

        /// <summary>Whether what happens to the unit is kept on this device: it is the player's own, in a battle that counts.</summary>
        [Pending]
        public bool shouldSaveDB() => false;
    }
}
