public static partial class ProtoC
{
    public partial class Battle
    {
        /// <summary>The name of the directory that holds this battle's logs.</summary>
        [Pending]
        public string getDir() => "";
    }
}
