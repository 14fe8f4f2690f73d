using brav.vrk.battle.logic.validate;

public static partial class ProtoC
{
    public partial class Battle
    {
        [Pending]
        public ValidateControl validate => getControl<ValidateControl>()!;

        /// <summary>The name of the directory that holds this battle's logs.</summary>
        [Pending]
        public string getDir() => "";

        /// <summary>Draws from a generator of its own until the battle's is restored.</summary>
        [Pending]
        public void replaceRandomGenerator(int offset) { }

        [Pending]
        public void restoreRandomGenerator() { }
    }
}
